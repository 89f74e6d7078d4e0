import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useFeedbackSound } from '@/core/audio/useFeedbackSound'
import { getTranslated } from '@/core/contentTranslation'
import type { WordMatchingPair } from '@/core/records/lesson'
import { Instruction } from '@/ui/Instruction'
import { MovingView } from '@/ui/moving'
import { column, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { shakes } from '../components/cardMotion'
import { FlightField } from '../components/FlightField'
import { getWordTexts, MatchedTile, MatchingTile } from '../components/MatchingTile'
import { emptyMatching, getColumns, type MatchingSide, matchTile } from '../model/wordMatching'
import type { LessonCardProps } from './cardContract'

const GAP = 10
/** The room that the lesson's button takes at the end; kept free until then, so that nothing moves. */
const BUTTON = 76

const getMeaningTexts = ({ right, right_i18n }: WordMatchingPair) => ({
  text: getTranslated(right, right_i18n),
  isKorean: false,
})

/** Find the words and meanings that belong together. A wrong pair costs nothing. */
export function WordMatchingRenderer({
  item,
  showResult,
  onAnswerSelect,
  onSubmit,
}: LessonCardProps<'Word_matching'>) {
  const { question, pairs } = item
  const { columnWidth, isLow } = useAppWindow()
  const { bottom } = useSafeAreaInsets()
  const { playFeedback } = useFeedbackSound()
  const [columns] = useState(() => getColumns(question, pairs))
  const [matching, setMatching] = useState(emptyMatching)
  const [missed, setMissed] = useState({ turn: 0, left: '', right: '' })

  const press = (side: MatchingSide, id: string) => {
    const { state, outcome } = matchTile(matching, pairs, side, id)
    setMatching(state)
    if (outcome === 'match') void playFeedback(true)
    if (outcome === 'miss') {
      void playFeedback(false)
      const pair = { ...matching.selected, [side]: id }
      setMissed(({ turn }) => ({ turn: turn + 1, left: pair.left ?? '', right: pair.right ?? '' }))
    }
    if (outcome === 'completed') {
      onAnswerSelect('completed')
      onSubmit()
    }
  }

  const size = {
    height: isLow ? 84 : 100,
    width: (columnWidth - 2 * spacing.screen - GAP) / 2 - 28,
  }
  const find = (id: string) => pairs.find((pair) => pair.id === id)!
  const column = (
    side: MatchingSide,
    getTexts: (pair: WordMatchingPair) => { text: string; isKorean: boolean },
  ) => (
    <View style={styles.column}>
      {columns[side]
        .filter(({ id }) => !matching.matched.some((match) => match[side] === id))
        .map((pair) => (
          <MatchingTile
            key={pair.id}
            name={`${side}-${pair.id}`}
            {...getTexts(pair)}
            {...size}
            isSelected={matching.selected[side] === pair.id}
            miss={missed[side] === pair.id ? missed.turn : 0}
            onPress={() => press(side, pair.id)}
          />
        ))}
    </View>
  )

  return (
    <FlightField style={[styles.card, !showResult && { paddingBottom: BUTTON + bottom }]}>
      <Instruction>{getTranslated(question, item.question_i18n)}</Instruction>
      <View style={styles.space} />
      {matching.matched.map(({ left, right }) => (
        <View key={left} style={styles.row} testID="matching-row">
          <MatchedTile name={`left-${left}`} side="left" {...getWordTexts(find(left))} {...size} />
          <MatchedTile name={`right-${right}`} side="right" {...getMeaningTexts(find(right))} {...size} />
        </View>
      ))}
      {matching.matched.length < pairs.length && (
        <MovingView style={[styles.columns, missed.turn > 0 && shakes[missed.turn % 2]]}>
          {column('left', getWordTexts)}
          {column('right', getMeaningTexts)}
        </MovingView>
      )}
      <View style={styles.space} />
    </FlightField>
  )
}

const styles = StyleSheet.create({
  card: { ...column, flexGrow: 1, paddingHorizontal: spacing.screen, gap: GAP },
  space: { flexGrow: 1 },
  // Tiles that fly up pass over those that stay.
  row: { flexDirection: 'row', zIndex: 1 },
  columns: { flexDirection: 'row', gap: GAP },
  column: { flex: 1, gap: GAP },
})
