import type { Scripts } from './types'

export const scripts: Scripts = {
  hasAll: () => true,
  fetchAll: async () => {},
  opening: () => {},
  fetchAhead: () => {},
  renew: () => {},
}
