/** The addresses under which this installation gets pushed messages. */
export interface PushTokens {
  /** A page would need keys and a worker of its own for them. */
  isSupported: boolean
  /** That of the push provider, for one of its projects. */
  product(projectId: string): Promise<string>
  /** The system's own. */
  device(): Promise<string | null>
}
