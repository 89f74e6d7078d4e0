import { Platform } from 'react-native'
import { wait } from '@/core/wait'
import { cover, returnToApp } from './lifecycle'

/** What the phone's owner answers. */
export const owner = { allows: true }

/** The system asks once; its question lies over the app. After a refusal Android may be asked once more. */
export function createPermission() {
  let refusals = 0
  let isGranted = false
  const get = async () => ({
    status: isGranted ? 'granted' : refusals > 0 ? 'denied' : 'undetermined',
    granted: isGranted,
    canAskAgain: isGranted || refusals < (Platform.OS === 'android' ? 2 : 1),
    expires: 'never',
  })
  const ask = async () => {
    if (isGranted || !(await get()).canAskAgain) return get()
    cover()
    await wait(60)
    isGranted = owner.allows
    refusals += Number(!owner.allows)
    returnToApp()
    return get()
  }
  return { get, ask, isGranted: () => isGranted }
}

export const microphone = createPermission()
