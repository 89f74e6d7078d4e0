import type { ComponentType } from 'react'

type RootComponent = ComponentType<Record<string, unknown>>

export type Library = typeof import('@sentry/react-native')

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
  /**
   * Around the whole app, once started: reports then tell what was pressed last, and the reporter can show its
   * feedback form. A browser has no reporter yet when the app is first drawn.
   */
  wrapRoot(Root: RootComponent): RootComponent
  breadcrumb(breadcrumb: Breadcrumb): void
  captureError(error: Error, scope: CrashScope): void
  /** A warning that is a report of its own. */
  captureMessage(message: string, scope: CrashScope): void
}
