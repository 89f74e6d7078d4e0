import { type ReactNode, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { PronunciationAssessmentModal } from '@/speech/PronunciationAssessmentModal'
import type { PronunciationResult } from '@/speech/types'
import { Instruction } from '@/ui/Instruction'
import { column, spacing } from '@/ui/tokens'
import type { LessonCardProps } from '../cards/cardContract'
import { ResultOverlay } from './ResultOverlay'

export type EmbeddedPracticeProps = Pick<LessonCardProps, 'speaking' | 'onAudioPlay' | 'isAudioPlaying'> & {
  korean: string
  meaning: string
  /** Empty for learners who don't want it. */
  romanization: string
  /** No second attempt, even when the learner confirms the result. */
  isSingleAttempt?: boolean
  /** Above the practice. */
  children?: ReactNode
}

/** The practice of one sentence as a lesson card: said, judged, done. */
export function EmbeddedPractice({
  korean,
  meaning,
  romanization,
  isSingleAttempt = false,
  speaking,
  onAudioPlay,
  isAudioPlaying,
  children,
}: EmbeddedPracticeProps) {
  const { t } = useTranslation('lessons')
  const { onPronunciationResult, onPronunciationSuccess } = speaking
  const [result, setResult] = useState<PronunciationResult | null>(null)
  /** The lesson moves on in a moment; the verdict stays until then. */
  const [isDone, setDone] = useState(false)
  /** A practice that was closed, as the question for the microphone can be, starts afresh. */
  const [opening, setOpening] = useState(0)

  const finish = () => {
    if (!result) return
    setDone(true)
    onPronunciationSuccess(result.isCorrect)
  }
  return (
    <View style={[styles.card, isDone && styles.done]}>
      <View style={styles.head}>
        {result ? (
          <ResultOverlay isCorrect={result.isCorrect} onComplete={finish} />
        ) : (
          <Instruction>{t('renderers.conversationPractice.instruction')}</Instruction>
        )}
      </View>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {children}
        <PronunciationAssessmentModal
          key={opening}
          visible
          variant="embedded"
          mode="light"
          context="lesson"
          compact
          koreanText={korean}
          englishText={meaning}
          romanText={romanization}
          onRetry={onAudioPlay}
          onClose={() => setOpening(opening + 1)}
          onStart={() => setResult(null)}
          onResult={(next) => {
            if (next.score === null) return
            setResult(next)
            onPronunciationResult(next)
          }}
          hideHeader
          hideScoreOverlay
          disableFeedbackSound
          singleAttempt={isSingleAttempt}
          isAudioPlaying={isAudioPlaying}
          showSkip="always"
          onSkip={speaking.onPronunciationSkip}
        />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { ...column, flex: 1 },
  done: { pointerEvents: 'box-only' },
  // As high as the verdict, so that nothing moves when it comes.
  head: { minHeight: 36, paddingHorizontal: spacing.screen },
  content: { flexGrow: 1, justifyContent: 'center' },
})
