import { useEffect } from 'react'
import { routeTaps } from './services/routeTaps'

/** Takes the learner from a tapped notification to its screen. */
export function NotificationNavigationHandler() {
  useEffect(routeTaps, [])
  return null
}
