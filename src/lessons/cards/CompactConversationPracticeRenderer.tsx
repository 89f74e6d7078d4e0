import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import { useLatestRef } from '@/core/useLatestRef'
import { PronunciationResultStatusBar } from '@/speech/PronunciationResultStatusBar'
import { StreamingWordVisualization } from '@/speech/StreamingWordVisualization'
import type { WordFeedback } from '@/speech/types'
import { Instruction } from '@/ui/Instruction'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { column, radius, spacing, touchTarget } from '@/ui/tokens'
import { SpeakerIcon } from '../components/icons'
import { RecordTray } from '../components/RecordTray'
import { SpeechNote } from '../components/SpeechNote'
import { usePromptReady } from '../hooks/usePromptReady'
import { useSpokenAttempt } from '../hooks/useSpokenAttempt'
import type { LessonCardProps } from './cardContract'

const FINISH_MS = 1500
const NO_FEEDBACK: WordFeedback[] = []
/** Whoever can't speak now passes, without a score. */
const SKIPPED = { isCorrect: true, score: null }

/** Hear a sentence and say it, in the lower half of the screen. */
export function CompactConversationPracticeRenderer({
  item,
  showRoman,
  speaking,
  onAudioPlay,
  isAudioPlaying,
}: LessonCardProps<'Conversation_Practice'>) {
  const { t } = useTranslation('lessons')
  const isPromptReady = usePromptReady(isAudioPlaying)
  const attempt = useSpokenAttempt(item.korean, speaking)
  const [isSkipped, setSkipped] = useState(false)
  const result = isSkipped ? SKIPPED : attempt.result
  const romanization = showRoman ? item.romanization : ''

  const { manualPronunciationDecision, qaPronunciationMockResult, onPronunciationSuccess } = speaking
  const finish = useLatestRef(onPronunciationSuccess)
  const [isDone, setDone] = useState(false)
  // Another attempt takes the result away, and with it the end of the card.
  const outcome =
    manualPronunciationDecision || qaPronunciationMockResult ? undefined : attempt.result?.isCorrect
  useEffect(() => {
    if (outcome === undefined) return
    const timer = setTimeout(() => {
      setDone(true)
      finish.current(outcome)
    }, FINISH_MS)
    return () => clearTimeout(timer)
  }, [outcome, finish])

  const skip = () => {
    attempt.drop()
    setSkipped(true)
    setDone(true)
    onPronunciationSuccess(true)
  }

  return (
    <View style={styles.card}>
      <View style={result ? undefined : styles.band}>
        {result ? (
          <PronunciationResultStatusBar result={result} />
        ) : attempt.note ? (
          <SpeechNote note={attempt.note} />
        ) : (
          <Instruction compact>{t('renderers.conversationPractice.instruction')}</Instruction>
        )}
      </View>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
        testID="compact-pronunciation-content"
      >
        <PressableScale
          accessibilityLabel={t('renderers.conversationPractice.replay')}
          disabled={attempt.isListening || attempt.isLoading || isAudioPlaying}
          onPress={onAudioPlay}
          style={[styles.replay, isAudioPlaying && styles.playing]}
          testID="btn-pronunciation-card-replay"
        >
          <SpeakerIcon
            size={22}
            strokeWidth={2.2}
            color={isAudioPlaying ? semanticColors.white : semanticColors.point}
          />
        </PressableScale>
        <View style={styles.prompt}>
          <StreamingWordVisualization
            koreanText={item.korean}
            englishText={getTranslated(item.english, item.english_i18n)}
            romanText={romanization}
            wordFeedbacks={isPromptReady ? attempt.wordFeedbacks : NO_FEEDBACK}
            finalScore={isPromptReady ? (result?.score ?? null) : null}
            mode="light"
            compact
            revealRomanizationByDefault
            contentAlignment="left"
          />
        </View>
      </ScrollView>
      <RecordTray
        attempt={attempt}
        korean={item.korean}
        romanization={romanization}
        isPaused={isAudioPlaying || isDone}
        isOver={isSkipped}
        onSkip={skip}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { ...column, flex: 1 },
  band: { paddingTop: spacing.lg, paddingBottom: spacing.xs },
  scroll: { flex: 1 },
  content: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.md,
    paddingHorizontal: spacing.screen,
    paddingTop: spacing.xs,
  },
  prompt: { flex: 1 },
  replay: {
    width: touchTarget,
    height: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: semanticColors.pointSoft,
  },
  playing: { backgroundColor: semanticColors.point },
})
