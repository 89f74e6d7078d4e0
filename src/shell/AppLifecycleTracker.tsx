import { useEffect } from 'react'
import { trackAppLifecycle } from './trackAppLifecycle'

/** Reports when the learner leaves the app and comes back. */
export function AppLifecycleTracker() {
  useEffect(trackAppLifecycle, [])
  return null
}
