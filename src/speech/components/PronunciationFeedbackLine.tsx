import { type StyleProp, Text, type TextStyle } from 'react-native'
import { koreanVoice } from '@/ui/koreanVoice'
import { useLimitedText } from '@/ui/textSize'
import { expandBlanks } from '../expandBlanks'
import { buildRenderedWordParts } from '../model/renderedWords'
import { getWordFeedbackStyle, getWordStatuses, type WordFeedbackMap } from '../model/wordFeedbackLine'
import type { SegmentWordTiming, WordFeedback } from '../types'

/** A line of the sentence, in Korean or romanized, each word in the colour of what was heard. */
export function PronunciationFeedbackLine({
  text,
  words,
  wordFeedbackMap,
  pronScore,
  compactWords = false,
  style,
}: {
  text: string
  words: SegmentWordTiming[]
  wordFeedbackMap: WordFeedbackMap
  pronScore: number | null
  /** The timings are of syllables, which stand without spaces. */
  compactWords?: boolean
  style: StyleProp<TextStyle>
}) {
  const parts = text.trim() ? buildRenderedWordParts(text, words) : []
  const statuses = getWordStatuses(words, wordFeedbackMap)
  const limited = useLimitedText(style)
  return (
    <Text {...koreanVoice(words.map(({ word }) => word))} {...limited} testID="pronunciation-feedback-line">
      {words.map(({ word }, index) => {
        const ending = compactWords || index === words.length - 1 ? '' : ' '
        return (
          <Text key={index} style={getWordFeedbackStyle(statuses[index], pronScore)}>
            {parts[index]?.content ?? word + ending}
          </Text>
        )
      })}
    </Text>
  )
}

/** For sentences without timings: the words that were looked for. */
export function PronunciationFeedbackFallbackText({
  wordFeedbacks,
  pronScore,
  style,
}: {
  wordFeedbacks: WordFeedback[]
  pronScore: number | null
  style: StyleProp<TextStyle>
}) {
  const limited = useLimitedText(style)
  return (
    <Text
      {...koreanVoice(wordFeedbacks.map(({ word }) => word))}
      {...limited}
      testID="pronunciation-feedback-line"
    >
      {wordFeedbacks.map(({ word, status }, index) => (
        <Text key={index} style={getWordFeedbackStyle(status, pronScore)}>
          {(index === 0 ? '' : ' ') + expandBlanks(word)}
        </Text>
      ))}
    </Text>
  )
}
