export type AppEventParameters = Record<string, string | number>

/** The social network's own event counter. */
export interface AppEventsSdk {
  start(options: { appId: string; clientToken: string; appName: string }): Promise<void>
  log(name: string, valueToSum: number, parameters: AppEventParameters): Promise<void>
  /** Names the service gives to standard events and parameters. */
  constants?: { completedRegistration?: string; registrationMethod?: string }
}
