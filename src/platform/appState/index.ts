import { AppState } from 'react-native'
import type { AppStateName, AppStatePort } from './types'

const nameOf = (status: unknown): AppStateName =>
  status === 'background' || status === 'inactive' ? status : 'active'

export const appState: AppStatePort = {
  current: () => nameOf(AppState.currentState),
  on: (listener) => {
    const subscription = AppState.addEventListener('change', (status) => listener(nameOf(status)))
    return () => subscription.remove()
  },
}
