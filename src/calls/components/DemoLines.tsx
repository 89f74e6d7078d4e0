import { type ReactNode, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { readLearningShowRoman } from '@/core/learningPlaybackSettings'
import { StreamingWordVisualization } from '@/speech/StreamingWordVisualization'
import type { WordFeedback } from '@/speech/types'
import { AppText } from '@/ui/AppText'
import { spacing, wholeWords } from '@/ui/tokens'
import { type CallDemoLine, getCallDemoLocale, getCallDemoTranslation } from '../model/callScript'
import { MUTED } from './look'

export type Karaoke = { wordFeedbacks: WordFeedback[]; finalScore: number | null }

export function useLineTranslation(line: CallDemoLine): string {
  return getCallDemoTranslation(line, getCallDemoLocale(useTranslation('common').i18n.language))
}

type Props = {
  line: CallDemoLine
  /** On the learner's coloured bubble. */
  user?: boolean
  /** The words take their colour as they are heard. */
  karaoke?: Karaoke
  /** The line's audio chip. */
  children: ReactNode
}

export function DemoLines({ line, user = false, karaoke, children }: Props) {
  const translation = useLineTranslation(line)
  const [showRoman] = useState(readLearningShowRoman)
  const roman = showRoman ? line.ro : undefined
  const soft = user ? undefined : styles.soft
  return (
    <View>
      {karaoke ? (
        <StreamingWordVisualization
          koreanText={line.ko}
          romanText={roman ?? ''}
          wordFeedbacks={karaoke.wordFeedbacks}
          finalScore={karaoke.finalScore}
          compact
          revealRomanizationByDefault
          contentAlignment="left"
          layoutVariant="karaoke"
        />
      ) : (
        <>
          <AppText weight="semibold" color="white" style={styles.korean}>
            {line.ko}
          </AppText>
          {!!roman && (
            <AppText variant="caption" weight="regular" color="white" style={soft}>
              {roman}
            </AppText>
          )}
        </>
      )}
      {children}
      <View style={styles.rule} />
      <AppText variant="label" weight="regular" color="white" style={soft}>
        {translation}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  korean: { fontSize: 17, ...wholeWords },
  soft: { color: MUTED },
  rule: {
    height: StyleSheet.hairlineWidth,
    marginBottom: spacing.sm,
    backgroundColor: 'rgba(255, 255, 255, 0.18)',
    pointerEvents: 'none',
  },
})
