import { type ReactNode, useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { AppModal } from '@/platform/modal'
import { SheetHandle } from './SheetHandle'
import { motion } from './tokens'
import { useSheetPull } from './useSheetPull'

interface BottomSheetModalProps {
  visible: boolean
  onRequestClose: () => void
  children: ReactNode
  /** Draws the bar by which it can be pulled down. */
  hasHandle?: boolean
  testID?: string
  sheetStyle?: StyleProp<ViewStyle>
  backdropOpacity?: number
  disableBackdropPress?: boolean
  statusBarTranslucent?: boolean
}

const RISE = 40

/** A sheet in place, for what is no route of its own. */
export function BottomSheetModal({
  visible,
  onRequestClose,
  children,
  hasHandle = false,
  testID,
  sheetStyle,
  backdropOpacity = 0.7,
  disableBackdropPress = false,
  statusBarTranslucent = true,
}: BottomSheetModalProps) {
  const { t } = useTranslation('common')
  const offset = useRef(new Animated.Value(0)).current
  const { pull } = useSheetPull(onRequestClose, { offset })
  const wasVisible = useRef(visible)
  useEffect(() => {
    if (visible === wasVisible.current) return
    wasVisible.current = visible
    offset.stopAnimation()
    offset.setValue(RISE)
    if (visible)
      Animated.timing(offset, { toValue: 0, duration: motion.sheetOut, useNativeDriver: true }).start()
  }, [visible, offset])
  return (
    <AppModal visible={visible} onRequestClose={onRequestClose} statusBarTranslucent={statusBarTranslucent}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('common.close')}
        onPress={disableBackdropPress ? undefined : onRequestClose}
        style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0, 0, 0, ${backdropOpacity})` }]}
      />
      <Animated.View
        style={[styles.sheet, sheetStyle, { transform: [{ translateY: offset }] }]}
        testID={testID}
      >
        {hasHandle && <SheetHandle pull={pull} />}
        {children}
      </Animated.View>
    </AppModal>
  )
}

const styles = StyleSheet.create({ sheet: { marginTop: 'auto' } })
