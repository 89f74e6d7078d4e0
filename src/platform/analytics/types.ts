export type AnalyticsProperties = Record<string, unknown>

export type PersonProperties = { $set?: AnalyticsProperties; $set_once?: AnalyticsProperties }

export interface AnalyticsClient {
  capture(event: string, properties?: AnalyticsProperties): void
  screen(name: string, properties?: AnalyticsProperties): void
  identify(userId: string, properties?: PersonProperties): void
  /** Forgets who the person is. */
  reset(): void
  /** Sends what is held back. */
  flush(): Promise<void>
  /** Undefined while the flags are not there, or when there is none of that name. */
  getFeatureFlag(key: string): string | boolean | undefined
}

export type AnalyticsOptions = { apiKey: string; host: string; enabled: boolean }
