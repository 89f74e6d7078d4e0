import { type ReactNode, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import type { LessonItemOf } from '@/core/records/lesson'
import { buildTranscriptRomanization } from '@/speech/buildTranscriptRomanization'
import {
  PronunciationRecordButton,
  type PronunciationRecordButtonProps,
} from '@/speech/PronunciationRecordButton'
import { shouldShowTranscriptPill } from '@/speech/shouldShowTranscriptPill'
import type { PronunciationResult } from '@/speech/types'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { column, fonts, radius, spacing, touchTarget } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { ConversationPracticeTranscriptPill } from '../components/ConversationPracticeTranscriptPill'
import { HangulShine } from '../components/HangulShine'
import { ChevronRightIcon, EyeIcon, SpeakerIcon } from '../components/icons'
import { KoreanText } from '../components/KoreanText'
import { SpeechNote } from '../components/SpeechNote'
import { useSpokenAttempt } from '../hooks/useSpokenAttempt'
import { getCardTextSize } from '../model/koreanSize'
import { getLetterPictureUrl } from '../services/cardMedia'
import type { LessonCardProps } from './cardContract'

type LetterItem = LessonItemOf<'letter_pronunciation'>

/** A letter, word or sentence to hear and say. */
export function LetterPronunciationRenderer(props: LessonCardProps<'letter_pronunciation'>) {
  return props.speaking.useInlinePronunciationAssessment ? (
    <SpokenLetter {...props} />
  ) : (
    <Letter
      {...props}
      record={{ isRecording: false, onPress: props.speaking.handlePronunciationPractice ?? undefined }}
    />
  )
}

/** Records in place and shows on the card how it went. */
function SpokenLetter(props: LessonCardProps<'letter_pronunciation'>) {
  const { item, speaking, showRoman } = props
  const attempt = useSpokenAttempt(item.korean, speaking, { mayRetryMisses: true })
  const { result, transcript, isListening, isLoading, hasFinalTranscript } = attempt
  const isPillVisible = shouldShowTranscriptPill({
    displayTranscript: transcript,
    isRecording: isListening,
    isLoading,
    hasFinalTranscript,
    hasResult: result !== null,
  })
  const isResultState = !isListening && (hasFinalTranscript || result !== null)
  const romanization =
    isResultState && showRoman && item.pronunciation
      ? buildTranscriptRomanization(transcript, item.korean, item.pronunciation)
      : ''
  return (
    <Letter
      {...props}
      result={result}
      record={{
        isRecording: isListening,
        isLoading,
        isProcessing: attempt.isProcessing,
        disabled: attempt.isLocked || !attempt.isAvailable,
        voiceLevel: attempt.voiceLevel,
        onPress: attempt.press,
      }}
    >
      <View style={styles.heard}>
        {isPillVisible ? (
          <ConversationPracticeTranscriptPill
            bottom={0}
            maxHeight={HEARD}
            displayTranscript={transcript}
            isResultState={isResultState}
            romanization={romanization}
            shouldShowRoman={romanization !== ''}
          />
        ) : (
          attempt.note && <SpeechNote note={attempt.note} />
        )}
      </View>
    </Letter>
  )
}

type LetterProps = LessonCardProps<'letter_pronunciation'> & {
  record: Pick<
    PronunciationRecordButtonProps,
    'isRecording' | 'isLoading' | 'isProcessing' | 'disabled' | 'voiceLevel' | 'onPress'
  >
  result?: PronunciationResult | null
  children?: ReactNode
}

const resultColors = { correct: semanticColors.greenSuccess, incorrect: '#F97316' }

function Letter({
  item,
  onAudioPlay,
  isAudioPlaying,
  speaking,
  compact,
  showRoman,
  record,
  result,
  children,
}: LetterProps) {
  const { t } = useTranslation(['lessons', 'common'])
  const { columnWidth, fontScale, isTight } = useAppWindow()
  const text = getCardTextSize(item.korean, (columnWidth - 2 * spacing.screen) / fontScale, compact)
  const meaning = getTranslated(item.english, item.english_i18n)
  const color = result && (result.isCorrect ? resultColors.correct : resultColors.incorrect)
  return (
    <View style={styles.card}>
      <View style={styles.content}>
        <Picture item={item} compact={compact} />
        <View>
          <KoreanText
            center
            numberOfLines={text.lines}
            style={[
              styles.korean,
              { fontSize: text.size, lineHeight: text.size * 1.3 },
              color ? { color } : undefined,
            ]}
          >
            {item.korean}
          </KoreanText>
          <HangulShine visible={result?.isCorrect === true} isCompact={compact} />
        </View>
        {showRoman && !!item.pronunciation && <Romanization text={item.pronunciation} />}
        {!!meaning && (
          <AppText variant="heading" weight="medium" color="inkSoft" center numberOfLines={3}>
            {meaning}
          </AppText>
        )}
      </View>
      {children}
      <View style={styles.controls}>
        <View style={styles.side}>
          <PressableScale
            accessibilityLabel={t('lessons:renderers.conversationPractice.replay')}
            onPress={onAudioPlay}
            style={[styles.speaker, isTight && styles.tightSpeaker, isAudioPlaying && styles.speakerPlaying]}
            testID="btn-letter-pronunciation-replay"
          >
            <SpeakerIcon
              size={26}
              color={isAudioPlaying ? semanticColors.white : semanticColors.point}
              strokeWidth={2.2}
            />
          </PressableScale>
        </View>
        <PronunciationRecordButton
          {...record}
          isReplaying={isAudioPlaying}
          size={isTight ? 56 : compact ? 72 : 80}
          activeColor="#FB318C"
          idleColor="#FFFFFF"
          iconColor="#1F2937"
          idleText=""
          recordingText=""
          replayingText=""
          testID="btn-letter-pronunciation-record"
        />
        <PressableScale
          accessibilityLabel={t('common:buttons.skip')}
          onPress={speaking.onPronunciationSkip}
          style={styles.skip}
          testID="btn-letter-pronunciation-skip"
        >
          {isTight ? (
            <ChevronRightIcon size={26} color={semanticColors.inkSoft} />
          ) : (
            <AppText variant="label" color="inkSoft" maxFontSizeMultiplier={1.15}>
              {t('common:buttons.skip')}
            </AppText>
          )}
        </PressableScale>
      </View>
    </View>
  )
}

/** Hidden until it is asked for, so that the eye rests on the Hangul first. */
function Romanization({ text }: { text: string }) {
  const { t } = useTranslation('lessons')
  const [isRevealed, setRevealed] = useState(false)
  const bracketed = `[${text}]`
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={isRevealed ? text : t('speech.showRomanization')}
      hitSlop={8}
      onPress={() => setRevealed(true)}
      style={styles.romanization}
    >
      <AppText style={isRevealed ? styles.revealed : styles.hidden} numberOfLines={2} center>
        {bracketed}
      </AppText>
      {!isRevealed && (
        <View style={styles.eye}>
          <EyeIcon size={20} color={semanticColors.inkFaint} />
        </View>
      )}
    </PressableScale>
  )
}

function Picture({ item, compact }: { item: LetterItem; compact: boolean }) {
  const url = getLetterPictureUrl(item)
  const [failedUrl, setFailedUrl] = useState<string | null>(null)
  if (!url || url === failedUrl) return null
  return (
    <Image
      source={url}
      contentFit="contain"
      transition={160}
      onError={() => setFailedUrl(url)}
      style={compact ? styles.compactPicture : styles.picture}
    />
  )
}

const SIDE = 60
const HEARD = 64

const styles = StyleSheet.create({
  card: { ...column, flex: 1, paddingHorizontal: spacing.screen },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  // Kept free from the start: nothing moves when the words or a note come, and they cover nothing.
  heard: {
    minHeight: HEARD,
    justifyContent: 'center',
    marginTop: spacing.sm,
    marginHorizontal: -spacing.screen,
  },
  // Where the window is low, the picture gives way.
  picture: { width: 208, height: 208, flexShrink: 1, marginBottom: spacing.md, borderRadius: radius.xl },
  compactPicture: {
    width: 166,
    height: 166,
    flexShrink: 1,
    marginBottom: spacing.sm,
    borderRadius: radius.xl,
  },
  korean: { fontFamily: fonts.bold, color: '#000000' },
  romanization: {
    paddingHorizontal: spacing.lg,
    paddingVertical: 5,
    borderRadius: radius.full,
    backgroundColor: semanticColors.disabled,
  },
  hidden: { opacity: 0 },
  eye: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  revealed: { color: semanticColors.ink, fontStyle: 'italic' },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: spacing.lg,
  },
  /** Both sides take the same room, so the microphone stays in the middle however long the word for skipping is. */
  side: { flex: 1 },
  skip: { flex: 1, height: 48, alignItems: 'flex-end', justifyContent: 'center' },
  speaker: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: semanticColors.pointSoft,
  },
  tightSpeaker: { width: touchTarget, height: touchTarget },
  speakerPlaying: { backgroundColor: semanticColors.point },
})
