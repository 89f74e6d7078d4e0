import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { fonts, radius } from '@/ui/tokens'
import type { AlphabetLetter } from '../alphabetSections'

export const CARD_HEIGHT = 74
export const CARDS_PER_ROW = 4
export const SIDE_MARGIN = 16
const CARD_GAP = 12

/** Four cards stand in a row. */
export const getCardWidth = (windowWidth: number) =>
  Math.floor((windowWidth - 2 * SIDE_MARGIN - (CARDS_PER_ROW - 1) * CARD_GAP) / CARDS_PER_ROW)

export const progressColors = { track: '#E5E7EB', learning: semanticColors.point, mastered: '#10B981' }

type AlphabetCellProps = { letter: AlphabetLetter; isMastered: boolean; children: ReactNode }

/** The inside of a letter card: the letter, how it sounds and, as children, the fill of its bar. */
export function AlphabetCell({ letter, isMastered, children }: AlphabetCellProps) {
  return (
    <>
      <AppText style={[styles.letter, isMastered && styles.masteredLetter]}>{letter.character}</AppText>
      <AppText style={styles.romanization}>{letter.romanization}</AppText>
      <View style={styles.track}>{children}</View>
    </>
  )
}

export const cardStyles = StyleSheet.create({
  card: {
    height: CARD_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    borderWidth: 1.5,
    borderColor: semanticColors.line,
    backgroundColor: semanticColors.white,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: CARD_GAP },
  fill: { height: '100%', borderRadius: radius.full },
})

const styles = StyleSheet.create({
  letter: { fontFamily: fonts.semibold, fontSize: 22, lineHeight: 28 },
  masteredLetter: { color: '#047857' },
  romanization: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 16, color: semanticColors.inkFaint },
  track: {
    width: '66%',
    height: 5,
    marginTop: 5,
    borderRadius: radius.full,
    backgroundColor: progressColors.track,
    overflow: 'hidden',
  },
})
