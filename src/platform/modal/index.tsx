import { Modal } from 'react-native'
import type { AppModalProps } from './types'

/** Draws its children above the whole app, without a ground of its own. */
export function AppModal({ statusBarTranslucent = true, ...props }: AppModalProps) {
  return <Modal transparent animationType="none" statusBarTranslucent={statusBarTranslucent} {...props} />
}
