import { useRef } from 'react'
import { type GestureResponderEvent, type LayoutRectangle, Pressable, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { joinSyllables } from '@/ui/joinSyllables'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'
import { rangeOf, type SubtitleEvent, type SubtitleState } from '../model/subtitleController'
import { getEffectiveWordTimings, type SubtitleWordTiming, type WordRange } from '../model/subtitles'
import { clipColors, ownGestures } from './clipLook'

/** A finger that has gone no further than this is a tap. */
const STEADY = 2

const holds = (range: WordRange | null, index: number) => !!range && range.from <= index && index <= range.to

type SubtitleWordsProps = { state: SubtitleState; send: (event: SubtitleEvent) => void }

/** The words of one line. A touch that begins on one belongs to them until it ends, wherever it goes. */
export function SubtitleWords({ state, send }: SubtitleWordsProps) {
  const { line, drag, selection, spokenIndex } = state
  const boxes = useRef<LayoutRectangle[]>([])
  /** Where the touch began: on the screen, and in the row. */
  const origin = useRef({ pageX: 0, pageY: 0, x: 0, y: 0 })
  const chosen = drag ? rangeOf(drag) : selection

  const begin = (index: number, event: GestureResponderEvent) => {
    const { pageX, pageY, locationX, locationY } = event.nativeEvent
    // A mouse would move the focus here, and a dialog that loses its focus ends the gesture inside it.
    if ('type' in event.nativeEvent && event.nativeEvent.type === 'mousedown') event.preventDefault()
    const { x = 0, y = 0 } = boxes.current[index] ?? {}
    origin.current = { pageX, pageY, x: x + locationX, y: y + locationY }
    send({ type: 'touch', index })
  }
  const move = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const [dx, dy] = [pageX - origin.current.pageX, pageY - origin.current.pageY]
    const [x, y] = [origin.current.x + dx, origin.current.y + dy]
    const under = boxes.current.findIndex(
      (box) => box && x >= box.x && x <= box.x + box.width && y >= box.y && y <= box.y + box.height,
    )
    send({ type: 'move', index: Math.max(Math.abs(dx), Math.abs(dy)) > STEADY ? under : -1 })
  }
  /** For keys and screen readers. A browser also ends a touch with a click, which counts its presses. */
  const activate = (index: number, { nativeEvent }: GestureResponderEvent) => {
    if ((nativeEvent as { detail?: number }).detail) return
    send({ type: 'touch', index })
    send({ type: 'release' })
  }

  return (
    <View style={styles.row}>
      {getEffectiveWordTimings(line).map((timing, index) => (
        <View
          key={index}
          onLayout={({ nativeEvent }) => {
            boxes.current[index] = nativeEvent.layout
          }}
          onStartShouldSetResponderCapture={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={(event) => begin(index, event)}
          onResponderMove={move}
          onResponderRelease={() => send({ type: 'release' })}
          onResponderTerminate={() => send({ type: 'cancel' })}
          style={styles.place}
        >
          <Pressable
            role="button"
            aria-pressed={holds(selection, index)}
            accessibilityState={{ selected: holds(selection, index) }}
            onPress={(event) => activate(index, event)}
            style={styles.target}
            testID="subtitle-word"
          >
            <Word
              timing={timing}
              isLit={chosen ? holds(chosen, index) : index === spokenIndex}
              isHeld={!!drag}
            />
          </Pressable>
        </View>
      ))}
    </View>
  )
}

function Word({ timing, isLit, isHeld }: { timing: SubtitleWordTiming; isLit: boolean; isHeld: boolean }) {
  const { word, particle = '' } = timing
  const stem = particle && word.endsWith(particle) ? word.slice(0, -particle.length) : word
  return (
    <View style={[styles.word, isLit && styles.lit, isLit && isHeld && styles.held]}>
      <AppText variant="heading" color={isLit ? 'white' : 'ink'} style={styles.stem}>
        {joinSyllables(stem)}
      </AppText>
      {!!particle && (
        <AppText variant="heading" color={isLit ? 'line' : 'inkFaint'}>
          {particle}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -3 },
  place: { maxWidth: '100%', ...ownGestures },
  // The gaps between the words belong to them, so a drag never falls in between.
  target: { minHeight: touchTarget, justifyContent: 'center', padding: 3, borderRadius: radius.md },
  word: {
    minWidth: touchTarget - 6,
    flexDirection: 'row',
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderRadius: radius.md,
    backgroundColor: clipColors.gold,
    pointerEvents: 'none',
    ...webTransition('transform, opacity', 100),
  },
  stem: { flexShrink: 1 },
  lit: { backgroundColor: clipColors.highlight, transform: [{ scale: 1.05 }] },
  held: { opacity: 0.9 },
})
