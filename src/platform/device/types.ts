export type DeviceLocale = { languageCode: string | null; languageTag: string }

export interface Device {
  os: 'ios' | 'android' | 'web'
  /** A device that can't tell counts as a real one. */
  isPhysical: boolean
  /** Null when unknown. */
  appVersion: string | null
  /** IANA name, "UTC" when the device names none. */
  timeZone(): string
  /** Preferred first. */
  locales(): DeviceLocale[]
}
