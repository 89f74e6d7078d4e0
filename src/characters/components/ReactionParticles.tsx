import { useEffect, useRef } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { ACCENT_HEX } from '../reactionLooks'

const COLORS = [ACCENT_HEX.pink, ACCENT_HEX.gold, ACCENT_HEX.green, ACCENT_HEX.blue, ACCENT_HEX.red]
const PIECES = Array.from({ length: 18 }, (_, index) => ({
  angle: index * 2.4,
  reach: 0.72 + ((index * 37) % 10) / 22,
  color: COLORS[index % COLORS.length],
  side: 7 + (index % 3) * 3,
  isRound: index % 2 === 0,
}))

/** Paper that flies away from behind the character, once. */
export function ReactionParticles({ size }: { size: number }) {
  const flight = useRef(new Animated.Value(0)).current
  useEffect(() => {
    const motion = Animated.timing(flight, {
      toValue: 1,
      duration: 1300,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    })
    motion.start()
    return () => motion.stop()
  }, [flight])

  return (
    <View style={styles.middle}>
      {PIECES.map(({ angle, reach, color, side, isRound }) => {
        const along = (distance: number) =>
          flight.interpolate({ inputRange: [0, 1], outputRange: [0, distance * reach * size] })
        return (
          <Animated.View
            key={angle}
            style={{
              position: 'absolute',
              width: side,
              height: isRound ? side : side * 1.6,
              borderRadius: isRound ? side : 2,
              backgroundColor: color,
              opacity: flight.interpolate({ inputRange: [0, 0.1, 0.7, 1], outputRange: [0, 1, 1, 0] }),
              transform: [
                { translateX: along(Math.cos(angle)) },
                { translateY: along(Math.sin(angle)) },
                {
                  rotate: flight.interpolate({
                    inputRange: [0, 1],
                    outputRange: ['0deg', `${angle * 90}deg`],
                  }),
                },
              ],
            }}
          />
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
