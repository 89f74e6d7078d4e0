import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { easing, play } from '@/ui/keyframes'
import { MovingView, still } from '@/ui/moving'

const LINE = 84
const ROLL_MS = 1800

/** The digits 2, 3, 4 … up to the one that stays. */
const columnTo = (digit: number) => Array.from({ length: digit + 9 }, (_, place) => (place + 2) % 10)

/** The column rolls by lines of a fixed height, so the phone's text size must leave them alone. */
const Digit = ({ children }: { children: number }) => (
  <AppText allowFontScaling={false} weight="bold" color="point" center style={styles.digit}>
    {children}
  </AppText>
)

function SingleDigitRoller({ digit, delayMs }: { digit: number; delayMs: number }) {
  const column = columnTo(digit)
  const roll = play(
    {
      0: { transform: [{ translateY: 0 }], animationTimingFunction: easing.roll },
      [ROLL_MS]: { transform: [{ translateY: -(column.length - 1) * LINE }] },
    },
    delayMs,
  )
  return (
    <View style={styles.window}>
      <MovingView style={roll}>
        {column.map((one, place) => (
          <Digit key={place}>{one}</Digit>
        ))}
      </MovingView>
    </View>
  )
}

const growing = play({
  0: { transform: [{ scale: 0.8 }], animationTimingFunction: easing.quadInOut },
  400: { transform: [{ scale: 1 }] },
})
const fading = play({ 0: { opacity: 0, animationTimingFunction: easing.quadInOut }, 300: { opacity: 1 } })

/** A whole number whose digits roll into place; a new number rolls again. */
export function AnimatedNumber({ target }: { target: number }) {
  const digits = [...String(target)].map(Number)
  return (
    <View accessible role="img" accessibilityLabel={String(target)} testID="streak-share-number">
      <MovingView aria-hidden style={still ? undefined : growing}>
        <MovingView style={[styles.row, fading]}>
          {digits.map((digit, place) =>
            still ? (
              <Digit key={place}>{digit}</Digit>
            ) : (
              <SingleDigitRoller key={`${target}/${place}`} digit={digit} delayMs={place * 100} />
            ),
          )}
        </MovingView>
      </MovingView>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  // Each window is as wide as the widest digit that passes.
  window: { height: LINE, marginHorizontal: -3, overflow: 'hidden' },
  digit: { fontSize: 72, lineHeight: LINE },
})
