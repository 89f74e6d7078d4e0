import { LoggerService } from '@/core/loggerService'
import type { KeyValueStore, StoredValue } from './types'

/** Room may be made anywhere on the device, and nobody tells. */
const AGAIN_MS = 10_000

/** What a full device refuses is held in memory, and stored as soon as there is room: no write throws. */
export function withOverflow(device: KeyValueStore): KeyValueStore {
  const held = new Map<string, StoredValue>()
  let again: ReturnType<typeof setTimeout> | undefined

  const storeHeld = () => {
    clearTimeout(again)
    again = undefined
    for (const entry of [...held]) set(...entry)
  }
  const set = (key: string, value: StoredValue) => {
    try {
      device.set(key, value)
      held.delete(key)
    } catch (error) {
      if (held.size === 0) LoggerService.warn('keyValueStore', 'The device is full', { error })
      held.set(key, value)
      again ??= setTimeout(storeHeld, AGAIN_MS)
    }
  }
  const read = <T>(type: string, key: string, fromDevice: (key: string) => T | undefined) => {
    const value = held.get(key)
    if (value === undefined) return fromDevice(key)
    return typeof value === type ? (value as T) : undefined
  }

  return {
    getString: (key) => read('string', key, device.getString),
    getNumber: (key) => read('number', key, device.getNumber),
    getBoolean: (key) => read('boolean', key, device.getBoolean),
    set,
    remove(key) {
      held.delete(key)
      device.remove(key)
      storeHeld()
    },
    keys: () => [...new Set([...device.keys(), ...held.keys()])],
    clear() {
      held.clear()
      device.clear()
    },
  }
}
