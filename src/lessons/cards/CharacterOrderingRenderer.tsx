import cat from '@assets/images/cat-character.png'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getTranslated } from '@/core/contentTranslation'
import type { LessonItemOf } from '@/core/records/lesson'
import { Image } from '@/ui/Image'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { Chip, UsedChip } from '../components/Chip'
import { FlightField } from '../components/FlightField'
import { QuizCard } from '../components/QuizCard'
import { RightAnswer } from '../components/RightAnswer'
import { SoundButton } from '../components/SoundButton'
import { usePlacedChips } from '../hooks/usePlacedChips'
import { splitIntoTwoRows } from '../model/placedChips'
import type { LessonCardProps } from './cardContract'

const LARGEST = 68
/** On small phones four rows of tiles fit only when everything is smaller. */
const SMALL = 56

const romanize = ({ correctAnswer, characters }: LessonItemOf<'Character_ordering'>) =>
  correctAnswer
    .map((syllable) => characters.find(({ character }) => character === syllable)?.romanization)
    .filter(Boolean)
    .join('-')

/** Hear a word and put it together from its syllables. */
export function CharacterOrderingRenderer({
  item,
  showRoman,
  showResult,
  isCorrect,
  onAnswerSelect,
  onAudioPlay,
  isAudioPlaying,
}: LessonCardProps<'Character_ordering'>) {
  const { t } = useTranslation('lessons')
  const { columnWidth, isLow } = useAppWindow()
  const { characters, correctAnswer } = item
  const { placed, toggle } = usePlacedChips({
    texts: characters.map(({ character }) => character),
    separator: '',
    room: correctAnswer.length,
    isLocked: showResult,
    onAnswerSelect,
  })

  const slotRows = splitIntoTwoRows([...correctAnswer.keys()])
  const bankRows = splitIntoTwoRows([...characters.keys()])
  const isTight = isLow && slotRows.length + bankRows.length > 2
  const longest = Math.max(slotRows[0]!.length, bankRows[0]!.length)
  const room = columnWidth - 2 * spacing.screen - (longest - 1) * spacing.sm
  const side = Math.min(isTight ? SMALL : LARGEST, room / longest)
  const box = { width: side, height: side, paddingHorizontal: 0 }

  const propsOf = (chip: number) => ({
    text: characters[chip]!.character,
    romanization: showRoman ? characters[chip]!.romanization : '',
    disabled: showResult,
    onPress: () => toggle(chip),
    fontSize: side * 0.36,
    style: box,
  })
  const isMissed = showResult && !isCorrect
  const getState = (slot: number) => {
    if (!showResult) return 'selected'
    return characters[placed[slot]!]!.character === correctAnswer[slot] ? 'correct' : 'incorrect'
  }

  return (
    <QuizCard
      instruction={t('renderers.characterOrdering.instruction')}
      question={getTranslated(item.question, item.question_i18n)}
      isText={isTight}
      prompt={
        <View style={styles.sound}>
          <Image source={cat} contentFit="contain" style={isTight ? styles.smallCat : styles.cat} />
          <SoundButton onPress={onAudioPlay} isPlaying={isAudioPlaying} bars={12} />
        </View>
      }
    >
      <FlightField style={[styles.field, isTight && styles.tightField]}>
        <View style={[styles.rows, styles.slots]}>
          {slotRows.map((row) => (
            <View key={row[0]} style={styles.row}>
              {row.map((slot) => {
                const chip = placed[slot]
                return chip === undefined ? (
                  <View key={`empty ${slot}`} style={[styles.slot, box]} testID="character-ordering-slot">
                    <View style={styles.dash} />
                  </View>
                ) : (
                  <Chip
                    key={chip}
                    name={`${chip}`}
                    {...propsOf(chip)}
                    visualState={getState(slot)}
                    testID="character-ordering-placed"
                  />
                )
              })}
            </View>
          ))}
        </View>
        <View>
          <View aria-hidden={isMissed} style={[styles.rows, isMissed && styles.hidden]}>
            {bankRows.map((row) => (
              <View key={row[0]} style={styles.row}>
                {row.map((chip) =>
                  placed.includes(chip) ? (
                    <UsedChip key={`used ${chip}`} {...propsOf(chip)} testID="character-ordering-chip" />
                  ) : (
                    <Chip
                      key={chip}
                      name={`${chip}`}
                      {...propsOf(chip)}
                      visualState="idle"
                      testID="character-ordering-chip"
                    />
                  ),
                )}
              </View>
            ))}
          </View>
          {isMissed && (
            <View style={styles.right}>
              <RightAnswer text={correctAnswer.join('')} romanization={showRoman ? romanize(item) : ''} />
            </View>
          )}
        </View>
      </FlightField>
    </QuizCard>
  )
}

const styles = StyleSheet.create({
  sound: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  cat: { width: 80, height: 80 },
  smallCat: { width: 56, height: 56 },
  field: { gap: spacing.xxl, paddingBottom: spacing.lg },
  tightField: { gap: spacing.lg },
  rows: { gap: spacing.sm },
  // Chips that fly down pass over the bank.
  slots: { zIndex: 1 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
  hidden: { opacity: 0 },
  // The bank keeps its room, so that the slots above it stay where they are.
  right: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  slot: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginBottom: 3,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: semanticColors.lineStrong,
    borderRadius: radius.md,
  },
  dash: { width: '40%', height: 3, marginBottom: 12, backgroundColor: semanticColors.lineStrong },
})
