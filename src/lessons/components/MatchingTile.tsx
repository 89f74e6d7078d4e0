import { Pressable, StyleSheet, View } from 'react-native'
import type { WordMatchingPair } from '@/core/records/lesson'
import { AppText } from '@/ui/AppText'
import { MovingView, moving } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { fonts, radius, spacing } from '@/ui/tokens'
import { useKoreanSize } from '../hooks/useKoreanSize'
import { optionLooks } from './AnswerOption'
import { FlyingPiece } from './FlightField'
import { VerdictBadge } from './VerdictBadge'

type Texts = { text: string; romanization?: string; isKorean: boolean; width: number }

export type MatchingTileProps = Texts & {
  /** The tile keeps it when it is matched: it flies to its place. */
  name: string
  height: number
  isSelected: boolean
  /** Counts the wrong pairs this tile was last part of; 0 for none. */
  miss: number
  onPress: () => void
}

export const getWordTexts = ({ left }: WordMatchingPair) => ({
  text: left.primary,
  romanization: left.secondary,
  isKorean: true,
})

/** Words to be matched, or their meanings. */
export function MatchingTile({ name, height, isSelected, miss, onPress, ...texts }: MatchingTileProps) {
  const { face, line, edge } = optionLooks[isSelected ? 'selected' : 'idle']
  return (
    <FlyingPiece name={name}>
      <Pressable
        role="button"
        aria-label={texts.text}
        aria-pressed={isSelected}
        accessibilityState={{ selected: isSelected }}
        onPress={onPress}
        testID={`matching-${name}`}
      >
        {({ pressed }) => (
          <View
            style={[styles.edge, { height, backgroundColor: edge }, pressed ? styles.sunk : styles.raised]}
          >
            <View style={[styles.face, { backgroundColor: face, borderColor: line }]}>
              <TileTexts {...texts} />
            </View>
          </View>
        )}
      </Pressable>
      {miss > 0 && (
        <MovingView key={miss} style={[styles.miss, fading]}>
          <VerdictBadge isCorrect={false} size={24} />
        </MovingView>
      )}
    </FlyingPiece>
  )
}

/** One half of a row that belongs together. */
export function MatchedTile({
  name,
  height,
  side,
  ...texts
}: Texts & Pick<MatchingTileProps, 'name' | 'height'> & { side: 'left' | 'right' }) {
  return (
    <FlyingPiece name={name} style={styles.half}>
      <View style={[styles.matched, side === 'left' ? styles.leftHalf : styles.rightHalf, { height }]}>
        <TileTexts {...texts} />
      </View>
      {side === 'right' && <VerdictBadge isCorrect size={24} />}
    </FlyingPiece>
  )
}

function TileTexts({ text, romanization, isKorean, width }: Texts) {
  const getKoreanSize = useKoreanSize()
  const romanSize = getKoreanSize(romanization ?? '', width, 12, 9)
  const size = isKorean ? getKoreanSize(text, width, 24, 15) : text.length > 24 ? 14 : 17
  return (
    <>
      {!!romanization && (
        <AppText
          variant="caption"
          weight="regular"
          color="inkSoft"
          center
          numberOfLines={1}
          style={{ fontSize: romanSize }}
        >
          {romanization}
        </AppText>
      )}
      <AppText
        center
        numberOfLines={isKorean ? 2 : 3}
        style={[isKorean ? styles.korean : styles.meaning, { fontSize: size, lineHeight: size * 1.35 }]}
      >
        {text}
      </AppText>
    </>
  )
}

const fading = moving({
  animationName: { '0%': { opacity: 1 }, '60%': { opacity: 1 }, '100%': { opacity: 0 } },
  animationDuration: '800ms',
  animationFillMode: 'forwards',
})

const EDGE = 4

const styles = StyleSheet.create({
  edge: { borderRadius: radius.lg },
  raised: { paddingBottom: EDGE },
  sunk: { paddingTop: EDGE },
  face: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    borderWidth: 2,
    borderRadius: radius.lg,
  },
  miss: {
    ...StyleSheet.absoluteFill,
    borderWidth: 2,
    borderRadius: radius.lg,
    borderColor: semanticColors.point,
    pointerEvents: 'none',
  },
  half: { flex: 1 },
  matched: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    borderColor: semanticColors.greenSuccess,
    borderWidth: 2,
    backgroundColor: semanticColors.greenSoft,
  },
  leftHalf: { borderRightWidth: 0, borderTopLeftRadius: radius.lg, borderBottomLeftRadius: radius.lg },
  rightHalf: { borderLeftWidth: 0, borderTopRightRadius: radius.lg, borderBottomRightRadius: radius.lg },
  korean: { fontFamily: fonts.semibold },
  meaning: { fontFamily: fonts.medium },
})
