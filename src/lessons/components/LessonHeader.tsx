import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon, SettingsIcon } from '@/ui/icons'
import { ProgressTrack } from '@/ui/ProgressTrack'
import { semanticColors } from '@/ui/semanticColors'
import { spacing, touchTarget } from '@/ui/tokens'

export const HEADER_HEIGHT = 56

type LessonHeaderProps = {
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
        <IconButton
          icon={CloseIcon}
          label={t('buttons.close')}
          color={color}
          size={28}
          onPress={onClose}
          testID="lesson-close-button"
        />
      ) : (
        <View style={styles.noButton} />
      )}
      <ProgressTrack percent={progressPercent} overPicture={overPicture} />
      <IconButton
        icon={SettingsIcon}
        label={t('simulation.settings')}
        color={color}
        onPress={onSettings}
        testID="lesson-settings-button"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: HEADER_HEIGHT, paddingHorizontal: spacing.sm },
  noButton: { width: touchTarget, height: touchTarget },
})
