import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { MovingView, moving } from '@/ui/moving'

const VOICE_LEVEL_ACTIVE_THRESHOLD = 0.05

const following = (durationMs: number) =>
  moving({
    transitionProperty: ['transform', 'opacity'],
    transitionDuration: `${durationMs}ms`,
    transitionTimingFunction: 'ease-in-out',
  })
const rising = following(90)
const falling = following(170)

const BARS = [
  { range: 0.08, multiplier: 0.68, opacityOffset: 0 },
  { range: 0.2, multiplier: 0.9, opacityOffset: 0.04 },
  { range: 0.3, multiplier: 1, opacityOffset: 0.08 },
  { range: 0.18, multiplier: 0.86, opacityOffset: 0.04 },
  { range: 0.08, multiplier: 0.6, opacityOffset: 0 },
]

const clampLevel = (level: number) => Math.min(1, Math.max(0, level || 0))

/** Five bars that follow the voice: up at once, down a little slower. */
export function ListeningWaveform({
  color,
  voiceLevel,
  size,
}: {
  color: string
  voiceLevel: number
  size: number
}) {
  const level = clampLevel(voiceLevel)
  const [shown, setShown] = useState({ level, following: rising })
  if (shown.level !== level) setShown({ level, following: level > shown.level ? rising : falling })
  const isHeard = level > VOICE_LEVEL_ACTIVE_THRESHOLD
  const width = Math.max(4, Math.round(size * 0.04))
  return (
    <MovingView
      aria-busy={isHeard}
      accessibilityValue={{ min: 0, max: 1, now: level }}
      testID="pronunciation-listening-waveform"
      style={[styles.row, { gap: Math.max(3, Math.round(size * 0.034)), minHeight: Math.round(size * 0.32) }]}
    >
      {BARS.map(({ range, multiplier, opacityOffset }, index) => {
        const height = width + size * range * multiplier
        return (
          <MovingView
            key={index}
            style={[
              shown.following,
              {
                width,
                height,
                borderRadius: width / 2,
                backgroundColor: color,
                opacity: isHeard ? Math.min(1, 0.72 + opacityOffset + 0.2 * level) : 0.62,
                transform: [{ scaleY: (width + size * range * level * multiplier) / height }],
              },
            ]}
          />
        )
      })}
    </MovingView>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
})
