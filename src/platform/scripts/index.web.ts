import type { Scripts } from './types'

/** An exported build brings it (`scripts/splitStartScript.mts`); the development server bundles on demand. */
const page = globalThis as { __fetchAllScreens?: () => Promise<void> }
let hasAll = !page.__fetchAllScreens

export const scripts: Scripts = {
  hasAll: () => hasAll,
  async fetchAll() {
    await page.__fetchAllScreens?.()
    hasAll = true
  },
}
