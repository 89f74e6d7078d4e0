import { useRef } from 'react'
import { createPortal } from 'react-dom'
import { StyleSheet, View, type ViewInstance } from 'react-native'
import { useModalFocus } from '@/ui/useModalFocus'
import { useSystemBack } from '@/ui/useSystemBack'
import { useTouchShield } from '@/ui/useTouchShield'
import { APP_FRAME_ID } from './appFrameId'
import type { AppModalProps } from './types'

/** The toolkit's own modal covers the window; this one stays within the app's column. */
export function AppModal({ visible, ...props }: AppModalProps) {
  const frame = visible && document.getElementById(APP_FRAME_ID)
  return frame ? createPortal(<Layer {...props} />, frame) : null
}

function Layer({ onRequestClose, children, label, testID }: Omit<AppModalProps, 'visible'>) {
  const layer = useRef<ViewInstance>(null)
  useModalFocus(layer, onRequestClose)
  useSystemBack(onRequestClose)
  useTouchShield()
  return (
    <View ref={layer} role="dialog" aria-modal aria-label={label} style={styles.layer} testID={testID}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 9500, outlineStyle: 'none' as 'solid' },
})
