import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View, type ViewInstance } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'
import { useKeys } from '../hooks/useBrowserInput'
import type { SeekDirection } from '../model/subtitles'
import { type GestureSign, VideoGestureFeedback } from './VideoGestureFeedback'

/** Two taps are a double tap when the time between them lies within these. */
const BOUNCE_MS = 50
const DOUBLE_TAP_MS = 300

type VideoGestureOverlayProps = {
  layout: { width: number; height: number }
  isPaused: boolean
  canJump: boolean
  takesKeys: boolean
  /** Counts what the learner has done elsewhere on the clip: a tap that still waits for its second is dropped. */
  interruptions: number
  onPlayPauseToggle: () => 'play' | 'pause'
  onJump: (direction: SeekDirection) => void
}

/** A tap anywhere plays or pauses; a double tap on a side jumps by one line. */
export function VideoGestureOverlay(props: VideoGestureOverlayProps) {
  const { layout, isPaused, canJump, takesKeys, interruptions, onJump } = props
  const { t } = useTranslation('video')
  const area = useRef<ViewInstance>(null)
  const latest = useLatestRef(props)
  const lastTap = useRef(Number.NEGATIVE_INFINITY)
  const singleTap = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [sign, setSign] = useState<GestureSign | null>(null)

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them drops the waiting tap
  useEffect(() => () => clearTimeout(singleTap.current), [interruptions, takesKeys])

  const toggle = () => setSign(latest.current.onPlayPauseToggle())
  const jump = (direction: SeekDirection) => {
    if (!canJump) return
    onJump(direction)
    setSign(direction)
  }
  const tap = (at: number, side?: SeekDirection) => {
    const gap = at - lastTap.current
    const isDouble = gap > BOUNCE_MS && gap < DOUBLE_TAP_MS
    lastTap.current = at
    clearTimeout(singleTap.current)
    if (!isDouble || (side && !canJump)) singleTap.current = setTimeout(toggle, DOUBLE_TAP_MS)
    else if (side) jump(side)
  }
  useKeys(area, takesKeys, {
    ' ': toggle,
    ArrowLeft: () => jump('backward'),
    ArrowRight: () => jump('forward'),
  })

  const side = (direction: SeekDirection) => (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={({ timeStamp }) => tap(timeStamp, direction)}
      style={styles.side}
      testID={`clip-zone-${direction}`}
    />
  )
  return (
    <View ref={area} style={styles.zones}>
      {side('backward')}
      <Pressable
        role="button"
        accessibilityLabel={t(isPaused ? 'playback.play' : 'playback.pause')}
        onPress={({ timeStamp }) => tap(timeStamp)}
        style={styles.center}
        testID="clip-zone-center"
      />
      {side('forward')}
      {sign && (
        <VideoGestureFeedback
          key={sign}
          sign={sign}
          layout={layout}
          onAnimationComplete={() => setSign(null)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  zones: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  side: { flex: 2, outlineStyle: 'none' as 'solid' },
  center: { flex: 1 },
})
