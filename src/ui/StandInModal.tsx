import { StyleSheet, View } from 'react-native'
import { AppText } from './AppText'
import { Button } from './Button'
import { semanticColors } from './semanticColors'
import { radius, spacing } from './tokens'

/** The content of a modal that is still to come. */
export function StandInModal({ title, onClose }: { title: string; onClose: () => void }) {
  return (
    <View style={styles.panel} testID="stand-in-modal">
      <AppText variant="heading" center>
        {title}
      </AppText>
      <AppText variant="label" weight="regular" color="inkSoft" center>
        This part of the app is on its way.
      </AppText>
      <Button title="Close" kind="secondary" onPress={onClose} style={styles.button} />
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
