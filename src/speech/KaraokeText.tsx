import { memo } from 'react'
import { type StyleProp, Text, type TextStyle } from 'react-native'
import { koreanVoice } from '@/ui/koreanVoice'
import { useLimitedText } from '@/ui/textSize'
import { wholeWords } from '@/ui/tokens'
import { computeKaraokeIndices } from './model/karaoke'
import { buildRenderedWordParts } from './model/renderedWords'
import type { SegmentWordTiming } from './types'

type KaraokeTextProps = {
  text: string
  /** Without timings the text is shown as it is. */
  words: SegmentWordTiming[]
  /** Seconds on the clock of the timings. */
  currentTime: number
  style?: StyleProp<TextStyle>
  highlightColor?: string
  activeColor?: string
  isPlaying?: boolean
}

const WAITING_OPACITY = 0.5

/** A sentence whose words light up as they are said. */
export const KaraokeText = memo(function KaraokeText({
  text,
  words,
  currentTime,
  style,
  highlightColor = '#FFFFFF',
  activeColor = '#E980B4',
  isPlaying = true,
}: KaraokeTextProps) {
  const limited = useLimitedText([wholeWords, style])
  if (words.length === 0)
    return (
      <Text {...koreanVoice(text)} lineBreakStrategyIOS="hangul-word" {...limited}>
        {text}
      </Text>
    )
  const { activeIndex, pastIndex } = computeKaraokeIndices(words, currentTime, isPlaying)
  return (
    <Text {...koreanVoice(text)} lineBreakStrategyIOS="hangul-word" {...limited}>
      {buildRenderedWordParts(text, words).map(({ content, key }, index) => (
        <Text
          key={key}
          style={{
            color: index === activeIndex ? activeColor : highlightColor,
            opacity: !isPlaying || index === activeIndex || index <= pastIndex ? 1 : WAITING_OPACITY,
          }}
        >
          {content}
        </Text>
      ))}
    </Text>
  )
}, isSameMoment)

/** The time matters only when another word is reached. */
function isSameMoment(before: KaraokeTextProps, after: KaraokeTextProps): boolean {
  const isSame = (['text', 'words', 'highlightColor', 'activeColor'] as const).every(
    (name) => before[name] === after[name],
  )
  if (!isSame || (before.isPlaying ?? true) !== (after.isPlaying ?? true)) return false
  const [old, next] = [before, after].map((props) =>
    computeKaraokeIndices(props.words, props.currentTime, props.isPlaying ?? true),
  )
  return old?.activeIndex === next?.activeIndex && old?.pastIndex === next?.pastIndex
}
