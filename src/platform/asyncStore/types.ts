/** Older, asynchronous store: texts only. Each call may fail. */
export interface AsyncStore {
  get(key: string): Promise<string | null>
  set(key: string, value: string): Promise<void>
  remove(key: string): Promise<void>
  clear(): Promise<void>
}
