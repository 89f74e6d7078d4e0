import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { spacing } from '@/ui/tokens'

/** Why an attempt has no result. It stands where the words would, `bottom` above the owner's lower edge. */
export function SpeechNote({
  bottom,
  maxHeight,
  note,
}: {
  bottom: number
  maxHeight: number
  /** Key of a text. */
  note: string
}) {
  const { t } = useTranslation('lessons')
  return (
    <View style={[styles.row, { bottom, maxHeight }]}>
      <AppText
        variant="label"
        weight="regular"
        color="inkSoft"
        center
        accessibilityLiveRegion="polite"
        testID="pronunciation-note"
      >
        {t(note)}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0, paddingHorizontal: spacing.screen },
})
