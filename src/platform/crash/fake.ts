import type { Breadcrumb, CrashReporter, CrashScope } from './types'

/** Keeps what would be sent: `jest.mock('@/platform/crash', () => require('@/platform/crash/fake'))`. */
export const recorded: { breadcrumbs: Breadcrumb[]; errors: { error: Error; scope: CrashScope }[] } = {
  breadcrumbs: [],
  errors: [],
}

export const crash: CrashReporter = {
  start: async () => {},
  breadcrumb: (breadcrumb) => void recorded.breadcrumbs.push(breadcrumb),
  captureError: (error, scope) => void recorded.errors.push({ error, scope }),
}
