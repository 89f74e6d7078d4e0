/** In a browser every screen is a script of its own, fetched when it opens. A phone has them all. */
export interface Scripts {
  hasAll(): boolean
  /** Every screen with what it loads on demand. Nothing of it runs before it is opened. */
  fetchAll(): Promise<void>
}
