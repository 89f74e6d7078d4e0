import { selectionAsync } from 'expo-haptics'

export const haptics = {
  /** The light tick of a key press. Devices without one stay still. */
  tick: () => void selectionAsync().catch(() => {}),
}
