import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'

type SimulationCloseConfirmModalContentProps = { onKeepGoing: () => void; onQuit: () => void }

/** What the sheet of `SimulationCloseConfirmModal` shows. */
export function SimulationCloseConfirmModalContent({
  onKeepGoing,
  onQuit,
}: SimulationCloseConfirmModalContentProps) {
  const { t } = useTranslation('video')
  return (
    <View style={styles.sheet}>
      <View style={styles.texts}>
        <AppText variant="title" center accessibilityRole="header">
          {t('simulation.closeConfirm.title')}
        </AppText>
        <AppText color="inkSoft" center>
          {t('simulation.closeConfirm.subtitle')}
        </AppText>
      </View>
      <View style={styles.buttons}>
        <Button
          kind="dark"
          title={t('simulation.closeConfirm.keepGoing')}
          onPress={onKeepGoing}
          testID="btn-simulation-close-keep-going"
        />
        <Button
          kind="quiet"
          title={t('simulation.closeConfirm.quit')}
          onPress={onQuit}
          testID="btn-simulation-close-quit"
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: {
    flex: 1,
    justifyContent: 'space-between',
    paddingTop: spacing.md,
    paddingHorizontal: spacing.screen,
    paddingBottom: spacing.sm,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
  },
  texts: { gap: spacing.xs },
  buttons: { gap: spacing.xs },
})
