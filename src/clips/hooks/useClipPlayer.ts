import { useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react'
import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import { appState } from '@/platform/appState'
import type { HostedClipHandle } from '@/platform/hostedClip/types'
import { getJumpTarget, type SeekDirection, type SubtitleEntry } from '../model/subtitles'
import { useSubtitleController } from './useSubtitleController'
import { useVideoTracking } from './useVideoTracking'

const READY_LIMIT_MS = 12_000

export type ClipPlayback = {
  videoId: string
  lines: readonly SubtitleEntry[]
  /** It is the clip on screen; its neighbours only load. */
  visible: boolean
  /** Its host lets it play. Each time this changes, the learner's pause and chosen words are forgotten. */
  playing: boolean
  playbackRate: number
}

const isAppActive = () => appState.current() === 'active'

/** One clip from its loading to its loop. */
export function useClipPlayer({ videoId, lines, visible, playing, playbackRate }: ClipPlayback) {
  const { trackPlaybackToggle, trackSeek } = useVideoTracking()
  const player = useRef<HostedClipHandle>(null)
  const [load, setLoad] = useState({ attempt: 0, status: 'loading' as 'loading' | 'ready' | 'failed' })
  const [wasRefused, setRefused] = useState(false)
  const isActive = useSyncExternalStore(appState.on, isAppActive)
  const { attempt, status } = load
  const isReady = status === 'ready'
  const mayPlay = visible && playing && isActive && isReady
  const { state, isPlaying, send } = useSubtitleController({ lines, player, rate: playbackRate, mayPlay })

  // Both before the screen is drawn: a browser may refuse at once, and what it says must not be undone.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them lets the clip begin afresh
  useLayoutEffect(() => send({ type: 'resume' }), [send, playing, attempt])

  useLayoutEffect(() => {
    if (!isPlaying) return
    setRefused(false)
    void AudioSessionManager.ensurePlayback({ reason: 'clip-player:play' })
  }, [isPlaying])

  // What failed while it was a neighbour gets another try when its turn comes.
  useEffect(() => {
    if (visible)
      setLoad((now) => (now.status === 'failed' ? { attempt: now.attempt + 1, status: 'loading' } : now))
  }, [visible])

  useEffect(() => {
    if (!visible || status !== 'loading') return
    const timer = setTimeout(() => setLoad({ attempt, status: 'failed' }), READY_LIMIT_MS)
    return () => clearTimeout(timer)
  }, [visible, status, attempt])

  return {
    status,
    attempt,
    subtitles: state,
    send,
    /** It waits for a touch, without which it may not sound. */
    needsTouch: wasRefused && state.isPaused,
    canJump: isReady && lines.length > 0,
    clipProps: {
      ref: player,
      clipId: videoId,
      isPlaying,
      rate: playbackRate,
      onReady: () => setLoad({ attempt, status: 'ready' }),
      onError: () => setLoad({ attempt, status: 'failed' }),
      onEnded: () => send({ type: 'ended' }),
      onRefused() {
        send({ type: 'pause' })
        setRefused(true)
      },
    },
    retry: () => setLoad({ attempt: attempt + 1, status: 'loading' }),
    /** Answers with what the clip does now. */
    toggle() {
      const action = state.isPaused ? 'play' : 'pause'
      send({ type: action === 'play' ? 'resume' : 'pause' })
      trackPlaybackToggle(videoId, action)
      return action
    },
    jump(direction: SeekDirection) {
      const from = player.current?.time() ?? 0
      const seconds = getJumpTarget(lines, from, direction)
      trackSeek(videoId, direction, from, seconds)
      send({ type: 'jump', seconds })
    },
  } as const
}
