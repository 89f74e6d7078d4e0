import { Modal } from 'react-native'
import { useTouchShield } from '@/ui/useTouchShield'
import type { AppModalProps } from './types'

/** Draws its children above the whole app, without a ground of its own. */
export function AppModal({ statusBarTranslucent = true, label, ...props }: AppModalProps) {
  useTouchShield(props.visible)
  return (
    <Modal
      aria-label={label}
      transparent
      animationType="none"
      statusBarTranslucent={statusBarTranslucent}
      {...props}
    />
  )
}
