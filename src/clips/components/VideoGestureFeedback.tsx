import ChevronsLeft from 'lucide-react-native/icons/chevrons-left'
import ChevronsRight from 'lucide-react-native/icons/chevrons-right'
import Pause from 'lucide-react-native/icons/pause'
import Play from 'lucide-react-native/icons/play'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'
import { icon } from '@/ui/icons'
import { MovingView, moving, still } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { clipColors } from './clipLook'

const ICONS = {
  backward: icon(ChevronsLeft),
  forward: icon(ChevronsRight),
  play: icon(Play),
  pause: icon(Pause),
}
export type GestureSign = keyof typeof ICONS

const SIDE_MS = 450
const CENTER_MS = 400

const flash = (ms: number) =>
  moving({
    animationName: {
      '0%': { opacity: 0, transform: [{ scale: 0.95 }] },
      '35%': { opacity: 1, transform: [{ scale: 1 }] },
      '100%': { opacity: 0, transform: [{ scale: 1 }] },
    },
    animationDuration: `${ms}ms`,
    animationFillMode: 'both',
  })
const flashes = { side: flash(SIDE_MS), center: flash(CENTER_MS) }

type VideoGestureFeedbackProps = {
  sign: GestureSign
  layout: { width: number; height: number }
  onAnimationComplete: () => void
}

/** Shows for a moment what a tap has done. */
export function VideoGestureFeedback({ sign, layout, onAnimationComplete }: VideoGestureFeedbackProps) {
  const edge = sign === 'backward' ? 'left' : sign === 'forward' ? 'right' : null
  const latest = useLatestRef(onAnimationComplete)
  useEffect(() => {
    const timer = setTimeout(() => latest.current(), edge ? SIDE_MS : CENTER_MS)
    return () => clearTimeout(timer)
  }, [edge, latest])

  const size = 1.2 * Math.max(layout.width, layout.height)
  return (
    <MovingView
      style={[styles.layer, !still && flashes[edge ? 'side' : 'center']]}
      testID={`clip-sign-${sign}`}
    >
      {edge && <View style={[styles.glow, { width: size, height: size, [edge]: -0.7 * size }]} />}
      <View style={edge && [styles.atEdge, { [edge]: spacing.xl }]}>
        <SignDisc sign={sign} />
      </View>
    </MovingView>
  )
}

export function SignDisc({ sign }: { sign: GestureSign }) {
  const Icon = ICONS[sign]
  const isSolid = sign === 'play' || sign === 'pause'
  return (
    <View style={styles.disc}>
      <Icon size={28} color={semanticColors.white} fill={isSolid ? semanticColors.white : 'none'} />
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  glow: { position: 'absolute', borderRadius: radius.full, backgroundColor: 'rgba(255, 255, 255, 0.08)' },
  atEdge: { position: 'absolute' },
  disc: {
    width: 64,
    height: 64,
    borderRadius: radius.full,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: clipColors.glass,
  },
})
