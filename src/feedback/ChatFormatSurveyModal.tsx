import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppModal } from '@/platform/modal'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { CardPlace } from '@/ui/CardPlace'
import { fadeIn } from '@/ui/entrances'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { OptionVisual } from './components/OptionVisual'
import { SurveyOption } from './components/SurveyOption'
import { useOneAnswer } from './hooks/useOneAnswer'
import type { ChatFormatSurveyChoice, ChatFormatSurveyLabels, ChatFormatSurveyOptionOrder } from './types'

const ORDERS = { character_first: ['character', 'story'], story_first: ['story', 'character'] } as const
const stay = () => {}

export type ChatFormatSurveyModalProps = {
  visible: boolean
  labels: ChatFormatSurveyLabels
  optionOrder: ChatFormatSurveyOptionOrder
  onSelect: (choice: ChatFormatSurveyChoice) => void
}

/** Asks which kind of chat the learner wants; only an answer closes it. `useChatFormatSurvey` gives its properties. */
export function ChatFormatSurveyModal({ visible, ...props }: ChatFormatSurveyModalProps) {
  return visible ? <Dialog {...props} /> : null
}

function Dialog({ labels, optionOrder, onSelect }: Omit<ChatFormatSurveyModalProps, 'visible'>) {
  const [choice, setChoice] = useState<ChatFormatSurveyChoice | null>(null)
  const answer = useOneAnswer()
  return (
    <AppModal visible onRequestClose={stay}>
      <MovingView style={[styles.backdrop, fadeIn]}>
        <CardPlace>
          <View style={styles.card}>
            <AppText variant="heading" weight="bold" color="white" accessibilityRole="header" center>
              {labels.title}
            </AppText>
            {Boolean(labels.subtitle) && (
              <AppText variant="label" weight="regular" color="lineStrong" center>
                {labels.subtitle}
              </AppText>
            )}
            <View accessibilityRole="radiogroup" accessibilityLabel={labels.title} style={styles.options}>
              {ORDERS[optionOrder].map((type) => (
                <SurveyOption
                  key={type}
                  visual={<OptionVisual type={type} />}
                  title={labels[`${type}Title`]}
                  description={labels[`${type}Description`]}
                  selected={choice === `${type}_chat`}
                  onPress={() => setChoice(`${type}_chat`)}
                  testID={`chat-format-survey-${type}`}
                />
              ))}
            </View>
            <Button
              title={labels.confirm}
              disabled={!choice}
              onPress={() => choice && answer(() => onSelect(choice))}
              style={!choice && styles.dimmed}
              testID="chat-format-survey-confirm"
            />
          </View>
        </CardPlace>
      </MovingView>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.72)' },
  card: {
    width: '100%',
    maxWidth: 380,
    padding: spacing.screen,
    paddingTop: spacing.xl,
    borderRadius: radius.sheet,
    backgroundColor: semanticColors.nightSurface,
  },
  options: { marginVertical: spacing.screen, gap: spacing.md },
  dimmed: { opacity: 0.4 },
})
