import { memo, type ReactNode, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { koreanVoice } from '@/ui/koreanVoice'
import { useLimitedText } from '@/ui/textSize'
import { getMaskingRatio, selectMaskedIndices } from './model/masking'
import { getWordList } from './model/renderedWords'
import { wordMarks } from './model/wordFeedbackLine'
import type { SegmentWordTiming, WordFeedback, WordFeedbackStatus } from './types'

type MaskedKaraokeTextProps = {
  text: string
  words?: SegmentWordTiming[]
  style?: StyleProp<TextStyle>
  highlightColor?: string
  /** How often the line has been said before: more is hidden each time. */
  repetitionCount?: number
  disableTapReveal?: boolean
  /** Given together when another line shares them. */
  revealedIndices?: ReadonlySet<number>
  onReveal?: (index: number) => void
  /** Lines with the same seed hide the same places. */
  seed?: string
  wordFeedbacks?: WordFeedback[]
  /** Hide single words, or the whole line at once. */
  blurMode?: 'word' | 'sentence'
}

const SENTENCE_MASK = '#D1D5DB'

const getWordColor = (status: WordFeedbackStatus | undefined, highlightColor: string) => {
  if (!status || status === 'pending') return highlightColor
  return status === 'correct' ? '#10B981' : '#EF4444'
}

/** A line to say from memory. Hidden words show themselves when they are pressed or heard. */
export const MaskedKaraokeText = memo(function MaskedKaraokeText({
  text,
  words,
  style: wanted,
  highlightColor = '#FFFFFF',
  repetitionCount,
  disableTapReveal = false,
  revealedIndices,
  onReveal,
  seed = text,
  wordFeedbacks,
  blurMode = 'word',
}: MaskedKaraokeTextProps) {
  const { style, ...limit } = useLimitedText(wanted)
  const [own, setOwn] = useState<ReadonlySet<number>>(new Set())
  const [isSentenceRevealed, setSentenceRevealed] = useState(false)
  const entries = useMemo(() => getWordList(text, words), [text, words])
  const ratio = getMaskingRatio(repetitionCount)
  const masked = useMemo(
    () => selectMaskedIndices(entries.length, ratio, seed),
    [entries.length, ratio, seed],
  )
  const revealed = revealedIndices ?? own
  const statuses = new Map(
    wordFeedbacks?.map((feedback, place) => [feedback.index ?? place, feedback.status]),
  )
  const reveal = (index: number) => {
    if (onReveal) onReveal(index)
    else if (blurMode === 'sentence') setSentenceRevealed(true)
    else setOwn(new Set([...own, index]))
  }

  const isHeard = wordFeedbacks?.some((feedback) => feedback.status !== 'pending')
  if (blurMode === 'sentence' && ratio > 0 && !isSentenceRevealed && !revealedIndices?.size && !isHeard) {
    return (
      <Mask
        onPress={disableTapReveal ? undefined : () => reveal(0)}
        style={styles.sentence}
        testID="masked-sentence"
      >
        <Text {...limit} style={[style, { color: SENTENCE_MASK }]}>
          {entries.map((entry) => entry.trim()).join(' ')}
        </Text>
      </Mask>
    )
  }

  return (
    <View style={styles.row}>
      {entries.map((entry, index) => {
        const status = statuses.get(index)
        // Timed entries bring the text up to the next word with them.
        const ending = index === entries.length - 1 || /\s$/.test(entry) ? '' : ' '
        const isHidden =
          blurMode !== 'sentence' && masked.has(index) && !revealed.has(index) && status !== 'correct'
        if (!isHidden) {
          return (
            <Text
              key={index}
              {...koreanVoice(entry)}
              {...limit}
              style={[style, { color: getWordColor(status, highlightColor) }, status && wordMarks[status]]}
            >
              {entry + ending}
            </Text>
          )
        }
        return (
          <View key={index} style={styles.row}>
            <Mask
              onPress={disableTapReveal ? undefined : () => reveal(index)}
              style={styles.word}
              testID="masked-word"
            >
              <Text {...limit} style={[style, styles.transparent]}>
                {entry.trim()}
              </Text>
            </Mask>
            <Text {...limit} style={style}>
              {' '}
            </Text>
          </View>
        )
      })}
    </View>
  )
})

type MaskProps = { onPress?: () => void; style: ViewStyle; testID: string; children: ReactNode }

/** What shows nothing when it is pressed leaves the press to whatever it stands on. */
function Mask({ onPress, ...rest }: MaskProps) {
  const { t } = useTranslation('lessons')
  const label = t('speech.hiddenWord')
  return onPress ? (
    <Pressable role="button" accessibilityLabel={label} hitSlop={8} onPress={onPress} {...rest} />
  ) : (
    <View role="img" accessibilityLabel={label} {...rest} />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  word: { borderRadius: 6, backgroundColor: '#555555' },
  transparent: { opacity: 0 },
  sentence: { alignSelf: 'flex-start', borderRadius: 6, backgroundColor: SENTENCE_MASK },
})
