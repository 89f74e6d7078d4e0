import { useCallback, useEffect, useRef, useState } from 'react'
import {
  GUIDE_PLAYBACK_TICK_MS,
  type GuidePlaybackFrame,
  getGuidePlaybackDuration,
  resolveDistancePacedPlayback,
} from '../model/guidePlayback'
import { getStrokePathLength } from '../model/polyline'
import type { HangulTracingStroke } from '../types'

const NO_FRAME: GuidePlaybackFrame = { strokeId: null, progress: 0 }
/** Keeps a stroke visible from its first moment on. */
const LEAST_PROGRESS = 0.001
/** How long the whole letter is seen. Left standing, it would look as if the learner had written it. */
const WHOLE_MS = 800

/** The demonstration of how a letter is written. It goes when it has been seen, or when it is stopped. */
export function useGuidePlayback() {
  const [frame, setFrame] = useState(NO_FRAME)
  const timer = useRef<ReturnType<typeof setInterval> | null>(null)

  const halt = useCallback(() => {
    if (timer.current) clearInterval(timer.current)
    timer.current = null
  }, [])

  const stop = useCallback(() => {
    halt()
    setFrame(NO_FRAME)
  }, [halt])

  const play = useCallback(
    (strokes: readonly HangulTracingStroke[]) => {
      stop()
      const first = strokes[0]
      if (!first) return
      setFrame({ strokeId: first.id, progress: LEAST_PROGRESS })
      const lengths = strokes.map((stroke) => getStrokePathLength(stroke.points))
      const total = lengths.reduce((sum, length) => sum + length, 0)
      const duration = getGuidePlaybackDuration(strokes.length, total)
      const startedAt = Date.now()
      timer.current = setInterval(() => {
        const elapsed = Math.min(duration, Date.now() - startedAt)
        const next = resolveDistancePacedPlayback(strokes, lengths, total, elapsed / duration)
        setFrame({ ...next, progress: Math.max(LEAST_PROGRESS, next.progress) })
        if (elapsed < duration) return
        halt()
        timer.current = setTimeout(stop, WHOLE_MS)
      }, GUIDE_PLAYBACK_TICK_MS)
    },
    [halt, stop],
  )

  useEffect(() => halt, [halt])

  return { frame, play, stop }
}
