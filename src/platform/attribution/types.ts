/** What an install brought along. A referral carries its code as `sub_id`. */
export interface AttributionRecord {
  deeplink?: string
  deeplinkUrl?: string
  sub_id?: string
}

export interface Attribution {
  /** Links that opened the app, those from before the call included. */
  onDeepLink(listener: (url: string) => void): void
  onAttribution(listener: (record: AttributionRecord) => void): void
  /** A link that reached the app on another way than through the system. */
  openedLink(url: string): void
  /** A tracking link, or nothing when there is no service for them. */
  createLink(options: {
    channel: string
    campaign: string
    deepLink: string
    subId: string
    /** Where the link leads on Android while the app isn't installed. */
    androidFallback: string
  }): Promise<string | undefined>
}
