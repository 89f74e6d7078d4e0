import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { spacing, touchTarget, wholeWords } from '@/ui/tokens'
import { useTouchShield } from '@/ui/useTouchShield'
import { useWordExercise } from '../hooks/useWordExercise'
import type { Cloze } from '../model/runtime'
import { isSettled, pickedWords, startExercise } from '../model/wordExercise'
import { ClozeFeedbackCard } from './ClozeFeedbackCard'
import { card } from './look'
import { WordChip } from './WordChip'

type Props = { cloze: Cloze; showRoman: boolean; onHint: () => void; onDone: (sentence: string) => void }

/** A reply that lacks one word. */
export function ClozeCard({ cloze, showRoman, onHint, onDone }: Props) {
  const { t } = useTranslation('common')
  const { before, after, answer, chips } = cloze
  const [showsHint, setShowsHint] = useState(false)
  const words = chips.map(({ ko }) => ko)
  const [exercise, dispatch] = useWordExercise(() => startExercise(words, [answer]))
  const [word] = pickedWords(exercise)
  // The feedback pushes the chips up from under the finger.
  useTouchShield(exercise.verdict)
  return (
    <View style={card} testID="chat-cloze">
      <View style={styles.head}>
        <AppText
          variant="heading"
          weight="medium"
          color="white"
          style={styles.sentence}
          testID="chat-cloze-sentence"
        >
          {before}
          <AppText variant="heading" color={isSettled(exercise) ? 'greenSuccess' : 'point'}>
            {word ?? '______'}
          </AppText>
          {after}
        </AppText>
        <PressableScale
          onPress={() => {
            if (!showsHint) onHint()
            setShowsHint(!showsHint)
          }}
          style={styles.hint}
          testID="btn-chat-cloze-hint"
        >
          <AppText variant="label" color="yellowCaution" style={styles.hintText}>
            {t(showsHint ? 'chat.cloze.hideHint' : 'chat.cloze.hint')}
          </AppText>
        </PressableScale>
      </View>
      <View style={styles.chips}>
        {chips.map(({ ko, romanization, meaning }, chip) => (
          <WordChip
            key={ko}
            word={ko}
            roman={showRoman ? romanization : undefined}
            meaning={showsHint ? meaning : undefined}
            isUsed={!isSettled(exercise) && ko === word}
            disabled={isSettled(exercise) && ko !== word}
            onPress={() => dispatch(ko === word ? { type: 'clear' } : { type: 'choose', chip })}
            testID="chat-cloze-chip"
          />
        ))}
      </View>
      {exercise.verdict !== 'open' && (
        <ClozeFeedbackCard
          exercise={exercise}
          onTogglePause={() => dispatch({ type: 'togglePause' })}
          onContinue={() => onDone(`${before}${answer}${after}`.trim())}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginTop: -spacing.xs },
  sentence: { ...wholeWords, flex: 1 },
  hint: { minWidth: touchTarget, maxWidth: 96, minHeight: touchTarget, justifyContent: 'center' },
  hintText: { textAlign: 'right' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
})
