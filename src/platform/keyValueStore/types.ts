export type StoredValue = string | number | boolean

/**
 * Small synchronous store. A write is seen by the next read. A value must be read as the type it was written as: a
 * phone keeps bytes alone, and would take any text for a switch that is on.
 */
export interface KeyValueStore {
  getString(key: string): string | undefined
  getNumber(key: string): number | undefined
  getBoolean(key: string): boolean | undefined
  /** Never throws: on a full device the value lasts as long as the app runs. */
  set(key: string, value: StoredValue): void
  remove(key: string): void
  keys(): string[]
  clear(): void
}

type StoreOptions = {
  encrypted?: boolean
  /** An older release kept this store unencrypted: its content is taken over once. */
  wasPlain?: boolean
}

export type OpenStore = (id: string, options?: StoreOptions) => KeyValueStore

/** Empties every store that was ever opened on this device, except one. */
export type ClearStores = (except: string) => void
