export type Breadcrumb = {
  category: string
  message: string
  level: 'info' | 'warning'
  data?: Record<string, unknown>
}

export type CrashScope = {
  service: string
  /** What reports are searched by. */
  tags?: Record<string, string>
  details?: Record<string, unknown>
}

export interface CrashReporter {
  /** Without an address nothing is loaded and everything is dropped. */
  start(options: { dsn: string; enabled: boolean; environment: string }): Promise<void>
  breadcrumb(breadcrumb: Breadcrumb): void
  captureError(error: Error, scope: CrashScope): void
  /** A warning that is a report of its own. */
  captureMessage(message: string, scope: CrashScope): void
}
