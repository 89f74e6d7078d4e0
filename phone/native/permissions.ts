import { wait } from '@/core/wait'
import { cover, returnToApp } from './lifecycle'

/** The system asks once; its question lies over the app, and the owner allows what it is about. */
export function createPermission() {
  let isGranted = false
  const get = async () => ({
    status: isGranted ? 'granted' : 'undetermined',
    granted: isGranted,
    canAskAgain: true,
    expires: 'never',
  })
  const ask = async () => {
    if (isGranted) return get()
    cover()
    await wait(60)
    isGranted = true
    returnToApp()
    return get()
  }
  return { get, ask, isGranted: () => isGranted }
}

export const microphone = createPermission()
