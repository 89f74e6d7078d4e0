/** In a browser every screen is a script of its own, fetched when it opens. A phone has them all. */
export interface Scripts {
  hasAll(): boolean
  /** Every screen, with what it loads on demand. It waits for whatever is `opening`. */
  fetchAll(): Promise<void>
  opening(screen: Promise<unknown>): void
  /** For what a screen loads on demand: `fetch` is called along with the screens, and must bear to be called again. */
  fetchAhead(fetch: () => Promise<unknown>): void
  /** Before another try: where a newer build has replaced this one and its scripts, the page is loaded again. */
  renew(failure: unknown): void
}
