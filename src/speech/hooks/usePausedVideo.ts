import { useEffect, useMemo, useRef } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import { waitAtMost } from '@/core/wait'

type Callback = (() => Promise<void> | void) | undefined

export type PausedVideo = {
  pause: () => Promise<void>
  resume: () => Promise<void>
  /** The host goes on by itself. */
  handOver: () => void
}

const LIMIT_MS = 1000

/**
 * The host's video is silent while the learner speaks, and goes on when the practice closes without going on.
 * The host gets one request after the other; none holds the practice up for long.
 */
export function usePausedVideo(onPauseVideo: Callback, onResumeVideo: Callback): PausedVideo {
  const latest = useLatestRef({ onPauseVideo, onResumeVideo })
  const isOpen = useRef(true)
  const isPaused = useRef(false)
  const requests = useRef(Promise.resolve())

  const video = useMemo<PausedVideo>(() => {
    const ask = (name: 'onPauseVideo' | 'onResumeVideo') => {
      const callback = latest.current[name]
      requests.current = requests.current.then(() => waitAtMost(callback?.(), LIMIT_MS)).catch(() => {})
      return requests.current
    }
    return {
      async pause() {
        if (isPaused.current || !isOpen.current) return
        isPaused.current = true
        await ask('onPauseVideo')
      },
      async resume() {
        if (!isPaused.current) return
        isPaused.current = false
        await ask('onResumeVideo')
      },
      handOver() {
        isPaused.current = false
      },
    }
  }, [latest])

  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
      void video.resume()
    }
  }, [video])
  return video
}
