import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from './AppText'
import { Button } from './Button'
import { semanticColors } from './semanticColors'
import { radius, spacing } from './tokens'

/** The content of a modal that is still to come. */
export function StandInModal({ titleKey, onClose }: { titleKey: string; onClose: () => void }) {
  const { t } = useTranslation('common')
  return (
    <View style={styles.panel} testID="stand-in-modal">
      <AppText variant="heading" center>
        {t(titleKey)}
      </AppText>
      <AppText variant="label" weight="regular" color="inkSoft" center>
        {t('standIn.text')}
      </AppText>
      <Button title={t('buttons.close')} kind="secondary" onPress={onClose} style={styles.button} />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    marginTop: 'auto',
    padding: spacing.xl,
    gap: spacing.sm,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: semanticColors.white,
  },
  button: { marginTop: spacing.lg },
})
