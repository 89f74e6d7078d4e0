export type AppStateName = 'active' | 'inactive' | 'background'

export interface AppStatePort {
  current(): AppStateName
  /** Returns the way to stop listening. */
  on(listener: (state: AppStateName) => void): () => void
}
