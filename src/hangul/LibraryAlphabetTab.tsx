import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { useAppWindow } from '@/ui/useAppWindow'
import type { AlphabetProgressMap } from './alphabetProgressService'
import {
  ALPHABET_MASTER_COUNT,
  ALPHABET_SECTIONS,
  type AlphabetLetter,
  type AlphabetSection,
} from './alphabetSections'
import {
  AlphabetCell,
  CARD_HEIGHT,
  CARDS_PER_ROW,
  cardStyles,
  getCardWidth,
  progressColors,
  SIDE_MARGIN,
} from './components/AlphabetCell'

const NO_PROGRESS: AlphabetProgressMap = {}

type LibraryAlphabetTabProps = {
  onSelectLetter: (letter: AlphabetLetter) => void
  /** How often each letter was practised; absent letters never were. */
  progressByCharacter?: AlphabetProgressMap
  /** Height of what lies over the lower end of the page. */
  bottomOverlayInset?: number
}

/** All letters of the alphabet with the learner's progress; each opens its tracing screen. */
export const LibraryAlphabetTab = memo(function LibraryAlphabetTabComponent({
  onSelectLetter,
  progressByCharacter = NO_PROGRESS,
  bottomOverlayInset = 0,
}: LibraryAlphabetTabProps) {
  const { t } = useTranslation('lessons')
  const { bottom } = useSafeAreaInsets()
  const cardWidth = getCardWidth(useAppWindow().width)
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.page, { paddingBottom: Math.max(24, bottom) + 24 + bottomOverlayInset }]}
    >
      <View>
        <AppText variant="title">{t('hangul.title')}</AppText>
        <AppText color="inkSoft">{t('hangul.subtitle')}</AppText>
      </View>
      {ALPHABET_SECTIONS.map((section) => (
        <AlphabetSectionGrid
          key={section.id}
          section={section}
          cardWidth={cardWidth}
          onSelectLetter={onSelectLetter}
          progressByCharacter={progressByCharacter}
        />
      ))}
    </ScrollView>
  )
})

type GridCell = { key: string; letter: AlphabetLetter | null }

/** Fills the last row with empty cells. */
function padToGrid(letters: readonly AlphabetLetter[]): GridCell[] {
  const missing = (CARDS_PER_ROW - (letters.length % CARDS_PER_ROW)) % CARDS_PER_ROW
  return [
    ...letters.map((letter) => ({ key: letter.character, letter })),
    ...Array.from({ length: missing }, (_, index) => ({
      key: `empty-${letters.length}-${index}`,
      letter: null,
    })),
  ]
}

type AlphabetSectionGridProps = Required<
  Pick<LibraryAlphabetTabProps, 'onSelectLetter' | 'progressByCharacter'>
> & {
  section: AlphabetSection
  cardWidth: number
}

function AlphabetSectionGrid({
  section,
  cardWidth,
  onSelectLetter,
  progressByCharacter,
}: AlphabetSectionGridProps) {
  const { t } = useTranslation('lessons')
  return (
    <View>
      <AppText variant="heading">{t(section.titleKey)}</AppText>
      {section.textKey && (
        <AppText variant="label" color="inkSoft">
          {t(section.textKey)}
        </AppText>
      )}
      <View style={[cardStyles.grid, styles.grid]}>
        {padToGrid(section.letters).map(({ key, letter }) =>
          letter ? (
            <AlphabetLetterCard
              key={`${section.id}-${key}`}
              letter={letter}
              cardWidth={cardWidth}
              onSelectLetter={onSelectLetter}
              progressCount={progressByCharacter[letter.character] ?? 0}
            />
          ) : (
            <View key={`${section.id}-${key}`} style={{ width: cardWidth, height: CARD_HEIGHT }} />
          ),
        )}
      </View>
    </View>
  )
}

type AlphabetLetterCardProps = {
  letter: AlphabetLetter
  cardWidth: number
  onSelectLetter: (letter: AlphabetLetter) => void
  progressCount: number
}

const AlphabetLetterCard = memo(function AlphabetLetterCard({
  letter,
  cardWidth,
  onSelectLetter,
  progressCount,
}: AlphabetLetterCardProps) {
  const { t } = useTranslation('lessons')
  const count = Math.min(ALPHABET_MASTER_COUNT, Math.max(0, progressCount))
  const isMastered = count === ALPHABET_MASTER_COUNT
  return (
    <Pressable
      role="button"
      aria-label={`${letter.character}, ${t('hangul.trace', { letter: letter.character })}`}
      onPress={() => onSelectLetter(letter)}
      style={({ pressed }) => [cardStyles.card, { width: cardWidth }, pressed && styles.pressed]}
      testID={`alphabet-letter-card-${letter.character}`}
    >
      <AlphabetCell letter={letter} isMastered={isMastered}>
        <View
          style={[
            cardStyles.fill,
            {
              width: `${(count / ALPHABET_MASTER_COUNT) * 100}%`,
              backgroundColor: isMastered ? progressColors.mastered : progressColors.learning,
            },
          ]}
          testID={`alphabet-progress-fill-${letter.character}`}
        />
      </AlphabetCell>
    </Pressable>
  )
})

const styles = StyleSheet.create({
  page: { paddingHorizontal: SIDE_MARGIN, paddingTop: 20, gap: 28 },
  grid: { marginTop: 12 },
  pressed: { backgroundColor: semanticColors.disabled, transform: [{ scale: 0.97 }] },
})
