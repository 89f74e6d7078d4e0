import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { fonts, radius } from '@/ui/tokens'
import { splitAtBlanks } from '../model/blankedText'
import { pop } from './cardMotion'

type BlankedTextProps = {
  text: string
  variant: 'sentence' | 'romanization'
  /** Fills the blanks; null leaves them covered. */
  filling: string | null
  /** Colour of the filling. */
  color: string
}

/** Covers a word that is to be found. */
export function BlankMask({ variant }: Pick<BlankedTextProps, 'variant'>) {
  return variant === 'sentence' ? (
    <View style={styles.mask} testID="fill-blank-mask" />
  ) : (
    <View style={styles.smallMask} testID="fill-blank-romanization-mask" />
  )
}

/** A sentence with covered words, or with the chosen word in their place. */
export function BlankedText({ text, variant, filling, color }: BlankedTextProps) {
  const style = variant === 'sentence' ? styles.sentence : styles.romanization
  return (
    <View style={[styles.line, variant === 'sentence' ? styles.wide : styles.narrow]}>
      {splitAtBlanks(text).map((pieces, word) => (
        <View key={word} style={styles.word}>
          {pieces.map((piece, place) => {
            if (piece !== null)
              return (
                <AppText key={place} style={style}>
                  {piece}
                </AppText>
              )
            if (filling === null) return <BlankMask key={place} variant={variant} />
            return (
              <MovingView key={`${place} ${filling}`} style={pop}>
                <AppText style={[style, styles.filling, { color }]}>{filling}</AppText>
              </MovingView>
            )
          })}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  wide: { columnGap: 9, rowGap: 2 },
  narrow: { columnGap: 6 },
  word: { flexDirection: 'row', alignItems: 'center' },
  sentence: { fontFamily: fonts.bold, fontSize: 28, lineHeight: 42 },
  romanization: { fontSize: 15, lineHeight: 23, color: semanticColors.inkSoft },
  filling: { textDecorationLine: 'underline' },
  mask: {
    width: 76,
    height: 28,
    marginHorizontal: 5,
    borderRadius: radius.full,
    backgroundColor: 'rgba(20, 17, 18, 0.82)',
  },
  smallMask: {
    width: 42,
    height: 14,
    marginHorizontal: 3,
    borderRadius: radius.full,
    backgroundColor: 'rgba(107, 114, 128, 0.45)',
  },
})
