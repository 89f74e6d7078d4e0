import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { WordOption } from '@/core/records/lesson'
import { AppText } from '@/ui/AppText'
import { fonts, spacing } from '@/ui/tokens'
import type { LessonCardProps } from '../cards/cardContract'
import { useKoreanSize } from '../hooks/useKoreanSize'
import { getOptionVisualState } from '../model/optionVisualState'
import { AnswerOption } from './AnswerOption'
import { OptionGrid, useTileSize } from './OptionGrid'

type Quiz = 'Listen_and_correct' | 'Voice_quiz' | 'Word_quiz'

type WordOptionsProps = Pick<
  LessonCardProps<Quiz>,
  'item' | 'selectedAnswer' | 'showResult' | 'onAnswerSelect'
> & {
  compact?: boolean
  /** What stands above the Korean word. */
  above: (option: WordOption) => ReactNode
  /** For screen readers, behind the word. */
  hint?: (option: WordOption) => string | undefined
}

/** Korean words to choose from, each with something above it. */
export function WordOptions({
  item,
  selectedAnswer,
  showResult,
  onAnswerSelect,
  compact = false,
  above,
  hint,
}: WordOptionsProps) {
  const size = useTileSize(compact)
  const getKoreanSize = useKoreanSize()
  const isLined = !compact && item.screenType !== 'Voice_quiz'
  return (
    <OptionGrid>
      {(item.options ?? []).map((option, place) => {
        const { word } = option
        const fontSize = getKoreanSize(word, size.width - 24, compact ? 22 : 28)
        return (
          <AnswerOption
            key={place}
            place={place}
            label={[word, hint?.(option)].filter(Boolean).join(', ')}
            visualState={getOptionVisualState({
              answer: item.answer,
              option: word,
              selectedAnswer,
              showResult,
            })}
            disabled={showResult}
            onPress={() => onAnswerSelect(word)}
            style={size}
            faceStyle={[compact ? styles.compactFace : styles.face, isLined && styles.linedFace]}
          >
            {above(option)}
            <AppText center numberOfLines={1} style={[styles.word, { fontSize, lineHeight: fontSize * 1.4 }]}>
              {word}
            </AppText>
          </AnswerOption>
        )
      })}
    </OptionGrid>
  )
}

/** A line above the word. It keeps its height, so that the words of all options stand in line. */
export function SmallLine({ text, compact, testID }: { text: string; compact: boolean; testID: string }) {
  return (
    <View style={[styles.slot, compact && styles.compactSlot]}>
      <AppText
        variant={compact ? 'caption' : 'label'}
        weight="regular"
        color="inkSoft"
        center
        numberOfLines={2}
        testID={testID}
      >
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  face: { padding: spacing.sm },
  // Balances the room for a second line above.
  linedFace: { paddingBottom: spacing.xl },
  compactFace: { paddingHorizontal: spacing.sm, paddingVertical: 2 },
  slot: { height: 42, justifyContent: 'flex-end' },
  compactSlot: { height: 34 },
  word: { fontFamily: fonts.semibold },
})
