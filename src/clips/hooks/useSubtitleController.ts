import { type RefObject, useEffect } from 'react'
import { step } from '@/core/step'
import { useRun } from '@/core/useRun'
import type { HostedClipHandle } from '@/platform/hostedClip/types'
import { INITIAL_SUBTITLES, type SubtitleEvent, stepSubtitles } from '../model/subtitleController'
import type { SubtitleEntry } from '../model/subtitles'

const POLL_MS = 50
/** While words play alone, so that they stop in time. */
const PASSAGE_POLL_MS = 10
/** A passage that is this late has lost its player. */
const STALL_MS = 3000

type ControllerOptions = {
  lines: readonly SubtitleEntry[]
  player: RefObject<HostedClipHandle | null>
  rate: number
  /** The player is ready and its host lets it play. */
  mayPlay: boolean
}

/** Feeds `stepSubtitles` the player's time and carries its seeks out. Nothing is drawn while nothing changes. */
export function useSubtitleController({ lines, player, rate, mayPlay }: ControllerOptions) {
  const { state, send } = useRun({
    category: 'useSubtitleController',
    start: () => step(INITIAL_SUBTITLES),
    rule: (before, event: SubtitleEvent) => stepSubtitles(before, event, lines),
    async carryOut({ id, seconds }) {
      if (!player.current) return
      await player.current.seekTo(seconds)
      if (id !== undefined) send({ type: 'sought', id })
      else if (player.current) send({ type: 'time', seconds: player.current.time() })
    },
  })

  const { passage } = state
  const isPlaying = mayPlay && !state.isPaused
  const period = passage ? PASSAGE_POLL_MS : POLL_MS
  useEffect(() => {
    if (!mayPlay || lines.length === 0) return
    const tell = () => send({ type: 'time', seconds: player.current?.time() ?? 0 })
    tell()
    if (!isPlaying) return
    const timer = setInterval(tell, period)
    return () => clearInterval(timer)
  }, [mayPlay, isPlaying, period, lines, player, send])

  useEffect(() => {
    if (passage?.phase !== 'playing') return
    const { id, startTime, endTime } = passage
    const timer = setTimeout(
      () => send({ type: 'stalled', id }),
      ((endTime - startTime) * 1000) / rate + STALL_MS,
    )
    return () => clearTimeout(timer)
  }, [passage, rate, send])

  return { state, isPlaying, send }
}
