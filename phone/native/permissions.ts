import { Platform } from 'react-native'
import { wait } from '@/core/wait'
import { cover, returnToApp } from './lifecycle'

/** What the owner answers to the system's questions. */
export const owner = { allows: true }

/** iOS takes the first refusal for good, Android the second. */
const MOST_REFUSALS = Platform.OS === 'ios' ? 1 : 2

/** The system's question lies over the app. It is asked again only where `mayAsk`, and until it is refused for good. */
export function createPermission(mayAsk = () => true) {
  let isGranted = false
  let refusals = 0
  const canAskAgain = () => refusals < MOST_REFUSALS
  const get = async () => ({
    status: isGranted ? 'granted' : refusals > 0 ? 'denied' : 'undetermined',
    granted: isGranted,
    canAskAgain: canAskAgain(),
    expires: 'never',
  })
  const ask = async () => {
    if (isGranted || !canAskAgain() || !mayAsk()) return get()
    cover()
    await wait(60)
    isGranted = owner.allows
    if (!isGranted) refusals += 1
    returnToApp()
    return get()
  }
  /** As in the phone's settings. */
  const allow = () => {
    isGranted = true
  }
  return { get, ask, allow, isGranted: () => isGranted }
}

export const microphone = createPermission()
