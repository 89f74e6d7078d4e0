import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import { useLatestRef } from '@/core/useLatestRef'
import { buildTranscriptRomanization } from '@/speech/buildTranscriptRomanization'
import { PronunciationRecordButton } from '@/speech/PronunciationRecordButton'
import { PronunciationResultStatusBar } from '@/speech/PronunciationResultStatusBar'
import { StreamingWordVisualization } from '@/speech/StreamingWordVisualization'
import { shouldShowTranscriptPill } from '@/speech/shouldShowTranscriptPill'
import type { WordFeedback } from '@/speech/types'
import { usePracticePlayback } from '@/speech/usePracticePlayback'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import type { LessonCardProps } from '../cardContract'
import { ConversationPracticeTranscriptPill } from '../components/ConversationPracticeTranscriptPill'
import { SpeakerIcon } from '../components/icons'
import { usePromptReady } from '../components/usePromptReady'
import { useSpokenAttempt } from '../useSpokenAttempt'

const FINISH_MS = 1500
/** Half of a window lower than this has no room for a line of its own for the skip link. */
const SHORT_WINDOW = 720
const NO_FEEDBACK: WordFeedback[] = []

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
  const playback = usePracticePlayback()
  const { result, transcript, isListening, isLoading, isLocked, recordingUri, note } = attempt
  const { manualPronunciationDecision, qaPronunciationMockResult, onPronunciationSuccess } = speaking

  const finish = useLatestRef(onPronunciationSuccess)
  const outcome = manualPronunciationDecision || qaPronunciationMockResult ? undefined : result?.isCorrect
  useEffect(() => {
    if (outcome === undefined) return
    const timer = setTimeout(() => finish.current(outcome), FINISH_MS)
    return () => clearTimeout(timer)
  }, [outcome, finish])

  const isPillVisible = shouldShowTranscriptPill({
    displayTranscript: transcript,
    isRecording: isListening,
    isLoading,
    hasFinalTranscript: attempt.hasFinalTranscript,
    hasResult: result !== null,
  })
  const isResultState = !isListening && (attempt.hasFinalTranscript || result !== null)
  const romanization =
    isResultState && showRoman && item.romanization
      ? buildTranscriptRomanization(transcript, item.korean, item.romanization)
      : ''
  const isBusy = isListening || isLoading
  const isShort = useAppWindow().height < SHORT_WINDOW
  const skip = !isBusy && (
    <PressableScale
      onPress={speaking.onPronunciationSkip}
      style={[styles.skip, isShort && styles.narrowSkip]}
      testID="btn-pronunciation-card-skip"
    >
      <AppText variant="label" color="inkSoft" center>
        {t('renderers.conversationPractice.cantSpeakNow')}
      </AppText>
    </PressableScale>
  )

  return (
    <View style={styles.card}>
      <View style={isShort && !result ? styles.lowBand : styles.band}>
        {result ? (
          <PronunciationResultStatusBar result={{ ...result, score: result.score ?? 0 }} />
        ) : (
          <AppText weight="medium" color="inkSoft" center accessibilityRole="header">
            {t('renderers.conversationPractice.instruction')}
          </AppText>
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
          disabled={isBusy || isAudioPlaying}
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
            romanText={showRoman ? item.romanization : ''}
            wordFeedbacks={isPromptReady ? attempt.wordFeedbacks : NO_FEEDBACK}
            finalScore={isPromptReady ? (result?.score ?? null) : null}
            mode="light"
            compact
            revealRomanizationByDefault
            contentAlignment="left"
          />
        </View>
      </ScrollView>
      <View testID="compact-pronunciation-record-tray">
        {(isPillVisible || note) && (
          <View style={styles.heard}>
            {isPillVisible ? (
              <ConversationPracticeTranscriptPill
                bottom={0}
                maxHeight={HEARD}
                displayTranscript={transcript}
                isResultState={isResultState}
                romanization={romanization}
                shouldShowRoman={romanization !== ''}
                shouldShowSpeaker={isResultState && recordingUri !== null}
                onPlayUserRecording={() => recordingUri && void playback.playRecording(recordingUri)}
              />
            ) : (
              note && (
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
              )
            )}
          </View>
        )}
        {!isLocked && (
          <>
            {!isShort && <View style={styles.skipPlace}>{skip}</View>}
            <View style={styles.record}>
              <View style={styles.side} />
              <PronunciationRecordButton
                isRecording={isListening}
                isLoading={isLoading}
                isReplaying={isAudioPlaying}
                voiceLevel={attempt.voiceLevel}
                onPress={() => {
                  playback.stop()
                  void attempt.press()
                }}
                size={isShort ? 72 : 84}
                activeColor="#FB318C"
                idleColor="#FB318C"
                idleText=""
                recordingText=""
                replayingText=""
                testID="scene-pronunciation-record-button"
              />
              <View style={styles.side}>{isShort && skip}</View>
            </View>
          </>
        )}
      </View>
    </View>
  )
}

const HEARD = 64

const styles = StyleSheet.create({
  card: { flex: 1 },
  band: { height: 56, justifyContent: 'center' },
  lowBand: { height: 40, justifyContent: 'center' },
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
  heard: { height: HEARD, justifyContent: 'center', paddingHorizontal: spacing.screen },
  skipPlace: { height: touchTarget, alignItems: 'center' },
  skip: { minHeight: touchTarget, justifyContent: 'center', paddingHorizontal: spacing.sm },
  narrowSkip: { maxWidth: 104 },
  record: { flexDirection: 'row', alignItems: 'center', paddingBottom: spacing.sm },
  side: { flex: 1, alignItems: 'center' },
})
