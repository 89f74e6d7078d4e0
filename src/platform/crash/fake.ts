import type { Breadcrumb, CrashReporter, CrashScope } from './types'

/** Keeps what would be sent: `jest.mock('@/platform/crash', () => require('@/platform/crash/fake'))`. */
export const recorded = {
  breadcrumbs: [] as Breadcrumb[],
  errors: [] as { error: Error; scope: CrashScope }[],
  messages: [] as { message: string; scope: CrashScope }[],
}

export const crash: CrashReporter = {
  start: async () => {},
  wrapRoot: (Root) => Root,
  breadcrumb: (breadcrumb) => void recorded.breadcrumbs.push(breadcrumb),
  captureError: (error, scope) => void recorded.errors.push({ error, scope }),
  captureMessage: (message, scope) => void recorded.messages.push({ message, scope }),
}
