import AsyncStorage from '@react-native-async-storage/async-storage'
import type { AsyncStore } from './types'

export const asyncStore: AsyncStore = {
  get: (key) => AsyncStorage.getItem(key),
  set: (key, value) => AsyncStorage.setItem(key, value),
  remove: (key) => AsyncStorage.removeItem(key),
  clear: () => AsyncStorage.clear(),
}
