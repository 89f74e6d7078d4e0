import { isAvailableAsync, requestReview } from 'expo-store-review'
import type { StoreReview } from './types'

export const storeReview: StoreReview = { available: isAvailableAsync, request: requestReview }
