import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { getNoteAction } from '@/speech/errorNotes'
import { AppText } from '@/ui/AppText'
import { spacing } from '@/ui/tokens'

/** Why an attempt has no result; `note` is the key of a text. */
export function SpeechNote({ note }: { note: string }) {
  const { t } = useTranslation('lessons')
  const onPress = getNoteAction(note)
  return (
    <AppText
      variant="label"
      weight="regular"
      color="inkSoft"
      center
      accessibilityLiveRegion="polite"
      onPress={onPress}
      style={[styles.note, onPress && styles.link]}
      testID="pronunciation-note"
    >
      {t(note)}
    </AppText>
  )
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: spacing.screen },
  link: { textDecorationLine: 'underline' },
})
