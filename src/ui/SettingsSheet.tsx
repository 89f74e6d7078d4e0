import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppModal } from '@/platform/modal'
import { AppText } from './AppText'
import { IconButton } from './IconButton'
import { CloseIcon } from './icons'
import { SheetHandle } from './SheetHandle'
import { semanticColors } from './semanticColors'
import { radius, shadow, spacing } from './tokens'
import { useAppWindow } from './useAppWindow'
import { useBottomSheetModalAnimation } from './useBottomSheetModalAnimation'
import { useSheetPull } from './useSheetPull'

interface Props {
  visible: boolean
  onClose: () => void
  children: ReactNode
  testID?: string
  closeTestID?: string
}

/** The sheet behind a gear. */
export function SettingsSheet({ visible, onClose, children, testID, closeTestID }: Props) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  const { height } = useAppWindow()
  const { isMounted, translateY } = useBottomSheetModalAnimation(visible)
  const { pull } = useSheetPull(onClose, { offset: translateY })
  const opacity = translateY.interpolate({
    inputRange: [0, height],
    outputRange: [1, 0],
    extrapolate: 'clamp',
  })
  return (
    <AppModal visible={isMounted} onRequestClose={onClose} testID={testID}>
      <View style={styles.layer}>
        <Animated.View style={[styles.backdrop, { opacity }]}>
          <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.fill} />
        </Animated.View>
        <Animated.View
          style={[styles.sheet, { paddingBottom: bottom + spacing.xl, transform: [{ translateY }] }]}
        >
          <SheetHandle pull={pull}>
            <View style={styles.heading}>
              <AppText variant="heading" accessibilityRole="header" style={styles.fill}>
                {t('simulation.settings')}
              </AppText>
              <IconButton
                icon={CloseIcon}
                label={t('buttons.close')}
                color={semanticColors.inkSoft}
                onPress={onClose}
                style={styles.close}
                testID={closeTestID}
              />
            </View>
          </SheetHandle>
          {children}
        </Animated.View>
      </View>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  fill: { flex: 1 },
  sheet: {
    gap: spacing.sm,
    paddingHorizontal: spacing.screen,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.sheet,
  },
  heading: { flexDirection: 'row', alignItems: 'center' },
  close: { marginRight: -spacing.sm },
})
