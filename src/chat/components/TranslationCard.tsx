import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { IconButton } from '@/ui/IconButton'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import type { ReplySuggestion } from '../model/runtime'
import { LineTexts } from './LineTexts'
import { card, dark, EnterIcon, MicIcon, rise, SpeakerIcon } from './look'

type Props = {
  reply: ReplySuggestion
  showRoman: boolean
  canSend: boolean
  onSpeak: () => void
  onPractise: () => void
  onSend: () => void
}

/** The Korean for the learner's own words: to hear, to say, or to send. */
export function TranslationCard({ reply, showRoman, canSend, onSpeak, onPractise, onSend }: Props) {
  const { t } = useTranslation('common')
  const look = { size: 20, color: semanticColors.white }
  return (
    <MovingView style={[styles.card, rise]} testID="chat-translation">
      <View style={styles.texts} aria-live="polite">
        <LineTexts line={{ ...reply, translation: undefined }} showRoman={showRoman} />
      </View>
      <IconButton
        {...look}
        icon={SpeakerIcon}
        label={t('chat.translateSuggestion.speaker')}
        onPress={onSpeak}
        testID="btn-chat-translation-speaker"
      />
      <IconButton
        {...look}
        icon={MicIcon}
        label={t('chat.translateSuggestion.mic')}
        disabled={!canSend}
        onPress={onPractise}
        testID="btn-chat-translation-mic"
      />
      <IconButton
        {...look}
        icon={EnterIcon}
        ground={dark.own}
        label={t('chat.translateSuggestion.apply')}
        disabled={!canSend}
        onPress={onSend}
        testID="btn-chat-translation-send"
      />
    </MovingView>
  )
}

const styles = StyleSheet.create({
  card: { ...card, flexDirection: 'row', alignItems: 'center', gap: 0, padding: spacing.sm },
  texts: { flex: 1, maxHeight: 120, overflow: 'hidden', paddingLeft: spacing.sm },
})
