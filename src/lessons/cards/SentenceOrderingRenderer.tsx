import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import type { LessonItemOf } from '@/core/records/lesson'
import { AppText } from '@/ui/AppText'
import { FreeRoom } from '@/ui/FreeRoom'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { Chip, UsedChip } from '../components/Chip'
import { FlightField } from '../components/FlightField'
import { QuizCard } from '../components/QuizCard'
import { RightAnswer } from '../components/RightAnswer'
import { usePlacedChips } from '../hooks/usePlacedChips'
import { shuffleBank } from '../model/placedChips'
import type { LessonCardProps } from './cardContract'

/** Words in a line of the answer, and in the first group of the bank. */
const FIRST_ROW = 4
const LINE = 76

type Word = { text: string; romanization: string }

function getWords(item: LessonItemOf<'Sentence_ordering'>): Word[] {
  const romanizations = [...(item.tokenRomanizations ?? []), ...(item.distractorRomanizations ?? [])]
  return [...(item.correctAnswers ?? item.tokens), ...(item.distractors ?? [])].map((text, place) => ({
    text,
    romanization: romanizations[place] ?? '',
  }))
}

/** Build a sentence from its words. */
export function SentenceOrderingRenderer({
  item,
  showRoman,
  showResult,
  isCorrect,
  onAnswerSelect,
}: LessonCardProps<'Sentence_ordering'>) {
  const { t } = useTranslation('lessons')
  const [bank] = useState(() => {
    const words = getWords(item)
    const texts = words.map(({ text }) => text)
    return shuffleBank(texts, (item.correctAnswers ?? item.tokens).length).map((place) => words[place]!)
  })
  /** Long words take the second line, too: then there is no empty one below them. */
  const [isWrapped, setWrapped] = useState(false)
  const right = item.correctAnswers ?? item.tokens
  const { placed, toggle } = usePlacedChips({
    texts: bank.map(({ text }) => text),
    separator: ' ',
    isLocked: showResult,
    onAnswerSelect,
  })

  const propsOf = (chip: number) => ({
    text: bank[chip]!.text,
    romanization: showRoman ? bank[chip]!.romanization : '',
    disabled: showResult,
    onPress: () => toggle(chip),
  })
  const getState = (place: number) => {
    if (!showResult) return 'selected'
    if (isCorrect) return 'correct'
    return bank[placed[place]!]!.text === right[place] ? 'correct' : 'incorrect'
  }
  const answerChip = (chip: number, place: number) => (
    <Chip
      key={chip}
      name={`${chip}`}
      {...propsOf(chip)}
      visualState={getState(place)}
      testID="sentence-ordering-placed"
    />
  )
  const bankChip = (chip: number) =>
    placed.includes(chip) ? (
      <UsedChip key={`used ${chip}`} {...propsOf(chip)} testID="sentence-ordering-token" />
    ) : (
      <Chip
        key={chip}
        name={`${chip}`}
        {...propsOf(chip)}
        visualState="idle"
        testID="sentence-ordering-token"
      />
    )
  const chips = [...bank.keys()]

  return (
    <QuizCard instruction={t('renderers.sentenceOrdering.instruction')} fills>
      <FlightField style={styles.field}>
        <View style={styles.answer}>
          <View
            onLayout={({ nativeEvent }) => setWrapped(nativeEvent.layout.height > LINE * 1.5)}
            style={styles.line}
            testID="sentence-ordering-selected-row"
          >
            {placed.slice(0, FIRST_ROW).map(answerChip)}
          </View>
          {(!isWrapped || placed.length > FIRST_ROW) && (
            <View style={styles.line}>
              {placed.slice(FIRST_ROW).map((chip, place) => answerChip(chip, place + FIRST_ROW))}
            </View>
          )}
        </View>
        <AppText variant="heading" weight="medium" center style={styles.translation}>
          {getTranslated(item.translation, item.translation_i18n)}
        </AppText>
        <FreeRoom style={styles.space} />
        {showResult && !isCorrect ? (
          <View style={styles.bank}>
            <RightAnswer
              text={right.join(' ')}
              romanization={showRoman ? (item.tokenRomanizations ?? []).join(' ') : ''}
            />
          </View>
        ) : (
          <View style={styles.bank}>
            <View style={styles.group} testID="sentence-ordering-token-bank">
              {chips.slice(0, FIRST_ROW).map(bankChip)}
            </View>
            {chips.length > FIRST_ROW && (
              <View style={styles.group}>{chips.slice(FIRST_ROW).map(bankChip)}</View>
            )}
          </View>
        )}
      </FlightField>
    </QuizCard>
  )
}

const styles = StyleSheet.create({
  field: { flexGrow: 1 },
  // Chips that fly down pass over the words below.
  answer: { zIndex: 1 },
  line: {
    minHeight: LINE,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    gap: spacing.sm,
    paddingVertical: spacing.sm,
    borderBottomWidth: 2,
    borderBottomColor: semanticColors.line,
  },
  translation: { marginTop: spacing.xl },
  space: { flexGrow: 1, minHeight: spacing.xl },
  bank: { gap: spacing.md, paddingBottom: spacing.lg },
  group: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
})
