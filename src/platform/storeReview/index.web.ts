import type { StoreReview } from './types'

/** A page comes from no store. */
export const storeReview: StoreReview = { available: async () => false, request: async () => {} }
