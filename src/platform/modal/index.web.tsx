import { useRef } from 'react'
import { createPortal } from 'react-dom'
import { StyleSheet, View } from 'react-native'
import { useModalFocus } from '@/ui/useModalFocus'
import { APP_FRAME_ID } from './appFrameId'
import type { AppModalProps } from './types'

/** The toolkit's own modal covers the window; this one stays within the app's column. */
export function AppModal({ visible, ...props }: AppModalProps) {
  const frame = visible && document.getElementById(APP_FRAME_ID)
  return frame ? createPortal(<Layer {...props} />, frame) : null
}

function Layer({ onRequestClose, children, testID }: Omit<AppModalProps, 'visible'>) {
  const layer = useRef<View>(null)
  useModalFocus(layer, onRequestClose)
  return (
    <View ref={layer} role="dialog" aria-modal style={styles.layer} testID={testID}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 9500, outlineStyle: 'none' as 'solid' },
})
