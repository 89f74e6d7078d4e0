import { Vibration } from 'react-native'
import type { StartVibration } from './types'

export const startVibration: StartVibration = (pattern) => {
  Vibration.vibrate([...pattern], true)
  return () => Vibration.cancel()
}
