import { AppState, type AppStateStatus, Platform } from 'react-native'
import { pauseForBackground, resumeAfterBackground } from './audioOutput'

/** The preset's own state never changes. */
const listeners = new Set<(state: AppStateStatus) => void>()
const tell = (state: AppStateStatus) =>
  setTimeout(() => {
    Object.assign(AppState, { currentState: state })
    for (const listener of [...listeners]) listener(state)
  })

Object.assign(AppState, {
  currentState: 'active',
  addEventListener(type: string, listener: (state: AppStateStatus) => void) {
    if (type === 'change') listeners.add(listener)
    return { remove: () => void listeners.delete(listener) }
  },
})

/** A question of the system lies over the app: iOS calls that "inactive", Android pauses the activity. */
export function cover() {
  if (Platform.OS === 'android') pauseForBackground()
  tell(Platform.OS === 'ios' ? 'inactive' : 'background')
}
export function leaveApp() {
  cover()
  if (Platform.OS === 'android') return
  // The script is told a third of a second before the players are paused.
  setTimeout(() => {
    pauseForBackground()
    tell('background')
  }, 300)
}
export function returnToApp() {
  resumeAfterBackground()
  tell('active')
}
