import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { spacing, touchTarget } from '@/ui/tokens'
import { CloseIcon, SettingsIcon } from './icons'
import { ProgressTrack } from './ProgressTrack'

export type LessonHeaderProps = {
  progressPercent: number
  /** Without it the row keeps its place. */
  onClose?: () => void
  onSettings: () => void
  overPicture?: boolean
}

export function LessonHeader({
  progressPercent,
  onClose,
  onSettings,
  overPicture = false,
}: LessonHeaderProps) {
  const { t } = useTranslation('common')
  const color = overPicture ? semanticColors.white : semanticColors.inkSoft
  return (
    <View style={styles.row}>
      {onClose ? (
        <PressableScale
          accessibilityLabel={t('buttons.close')}
          onPress={onClose}
          style={styles.control}
          testID="lesson-close-button"
        >
          <CloseIcon size={28} color={color} strokeWidth={2.4} />
        </PressableScale>
      ) : (
        <View style={styles.control} />
      )}
      <ProgressTrack percent={progressPercent} overPicture={overPicture} />
      <PressableScale
        accessibilityLabel={t('simulation.settings')}
        onPress={onSettings}
        style={styles.control}
        testID="lesson-settings-button"
      >
        <SettingsIcon size={25} color={color} strokeWidth={2.2} />
      </PressableScale>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 56,
    paddingHorizontal: spacing.sm,
  },
  control: { width: touchTarget, height: touchTarget, alignItems: 'center', justifyContent: 'center' },
})
