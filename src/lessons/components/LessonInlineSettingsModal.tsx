import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { SettingsSheet } from '@/ui/SettingsSheet'
import { SwitchTrack } from '@/ui/SwitchTrack'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'

type LessonInlineSettingsModalProps = {
  visible: boolean
  showRoman: boolean
  onClose: () => void
  onToggleRoman: () => void
}

/** The sheet behind the lesson's gear. */
export function LessonInlineSettingsModal({
  visible,
  showRoman,
  onClose,
  onToggleRoman,
}: LessonInlineSettingsModalProps) {
  const { t } = useTranslation('common')
  return (
    <SettingsSheet visible={visible} onClose={onClose} testID="lesson-settings-sheet">
      <PressableScale
        accessibilityRole="switch"
        accessibilityLabel={t('simulation.showRoman')}
        aria-checked={showRoman}
        onPress={onToggleRoman}
        pressedScale={0.99}
        style={styles.row}
        testID="lesson-settings-roman"
      >
        <AppText weight="medium" style={styles.label}>
          {t('simulation.showRoman')}
        </AppText>
        <SwitchTrack isOn={showRoman} />
      </PressableScale>
    </SettingsSheet>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 60,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.surface,
  },
  label: { flex: 1 },
})
