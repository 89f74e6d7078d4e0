import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { MovingView } from '@/ui/moving'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import type { ReplySuggestion } from '../model/runtime'
import { LineTexts } from './LineTexts'
import { dark, PenIcon, rise } from './look'

type Props = {
  suggestions: ReplySuggestion[]
  showRoman: boolean
  onChoose: (reply: ReplySuggestion) => void
  /** Adds the card that leads to the input. */
  onCompose?: () => void
}

export function ReplySuggestions({ suggestions, showRoman, onChoose, onCompose }: Props) {
  const { t } = useTranslation('common')
  return (
    <MovingView style={[styles.cards, rise]}>
      {suggestions.map((reply) => (
        <PressableScale
          key={reply.id}
          onPress={() => onChoose(reply)}
          style={styles.card}
          testID="chat-suggestion"
        >
          <LineTexts line={reply} showRoman={showRoman} testID="chat-suggestion-korean" />
        </PressableScale>
      ))}
      {onCompose && (
        <PressableScale onPress={onCompose} style={[styles.card, styles.compose]} testID="btn-chat-compose">
          <PenIcon size={18} color={dark.hint} />
          <View style={styles.texts}>
            <AppText variant="label" color="white">
              {t('chat.aiSuggestion.compose')}
            </AppText>
            <AppText variant="caption" weight="regular" color="lineStrong">
              {t('chat.aiSuggestion.composeHint')}
            </AppText>
          </View>
        </PressableScale>
      )}
    </MovingView>
  )
}

const styles = StyleSheet.create({
  cards: { width: '82%', alignSelf: 'flex-end', gap: spacing.sm },
  card: {
    paddingHorizontal: 14,
    paddingVertical: spacing.sm,
    borderRadius: radius.lg,
    borderWidth: 1.5,
    borderColor: semanticColors.point,
  },
  compose: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, borderColor: dark.line },
  texts: { flex: 1 },
})
