import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { BackHandler, Pressable, StyleSheet, View } from 'react-native'
import Animated, { FadeIn, FadeOut, SlideInDown, SlideOutDown } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { SettingsSheetHead } from '@/ui/SettingsSheetHead'
import { SwitchTrack } from '@/ui/SwitchTrack'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing } from '@/ui/tokens'
import { useModalFocus } from '@/ui/useModalFocus'

export type LessonInlineSettingsModalProps = {
  visible: boolean
  showRoman: boolean
  onClose: () => void
  onToggleRoman: () => void
}

/** The sheet behind the lesson's gear. It stands inside the lesson, over everything else. */
export function LessonInlineSettingsModal({ visible, ...sheet }: LessonInlineSettingsModalProps) {
  return visible ? <SettingsSheet {...sheet} /> : null
}

function SettingsSheet({
  showRoman,
  onClose,
  onToggleRoman,
}: Omit<LessonInlineSettingsModalProps, 'visible'>) {
  const { t } = useTranslation('common')
  const { bottom } = useSafeAreaInsets()
  const layer = useRef<View>(null)
  useModalFocus(layer, onClose)
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      onClose()
      return true
    })
    return () => subscription.remove()
  }, [onClose])

  return (
    <View ref={layer} accessibilityViewIsModal style={styles.layer} testID="lesson-settings-sheet">
      <Animated.View entering={FadeIn.duration(300)} exiting={FadeOut.duration(250)} style={styles.backdrop}>
        <Pressable
          role="button"
          accessibilityLabel={t('buttons.close')}
          onPress={onClose}
          style={styles.fill}
        />
      </Animated.View>
      <Animated.View
        entering={SlideInDown.duration(220)}
        exiting={SlideOutDown.duration(250)}
        style={[styles.sheet, { paddingBottom: bottom + spacing.xl }]}
      >
        <SettingsSheetHead onClose={onClose} headingStyle={styles.heading} />
        <PressableScale
          accessibilityRole="switch"
          accessibilityLabel={t('simulation.showRoman')}
          aria-checked={showRoman}
          onPress={onToggleRoman}
          pressedScale={0.99}
          style={styles.row}
          testID="lesson-settings-roman"
        >
          <AppText weight="medium">{t('simulation.showRoman')}</AppText>
          <SwitchTrack isOn={showRoman} />
        </PressableScale>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 20, justifyContent: 'flex-end', overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  fill: { flex: 1 },
  sheet: {
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.screen,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.sheet,
  },
  heading: { marginTop: spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 60,
    marginTop: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.surface,
  },
})
