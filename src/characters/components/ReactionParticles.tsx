import { StyleSheet, View } from 'react-native'
import { MovingView } from '@/ui/moving'
import { ACCENT_HEX } from '../reactionLooks'
import { flying } from './reactionMotion'

const COLORS = [ACCENT_HEX.pink, ACCENT_HEX.gold, ACCENT_HEX.green, ACCENT_HEX.blue, ACCENT_HEX.red]
/** The size of a character for whom the pieces are made. */
const SIZE = 120
const PIECES = Array.from({ length: 18 }, (_, index) => {
  const side = 7 + (index % 3) * 3
  const isRound = index % 2 === 0
  const look = {
    width: side,
    height: isRound ? side : side * 1.6,
    borderRadius: isRound ? side : 2,
    backgroundColor: COLORS[index % COLORS.length],
  }
  return { index, look, flight: flying(index * 2.4, SIZE * (0.72 + ((index * 37) % 10) / 22)) }
})

/** Paper that flies away from behind the character, once. */
export function ReactionParticles({ size }: { size: number }) {
  return (
    <View style={[styles.middle, { transform: [{ scale: size / SIZE }] }]}>
      {PIECES.map(({ index, look, flight }) => (
        <MovingView key={index} style={[styles.piece, look, flight]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  piece: { position: 'absolute' },
})
