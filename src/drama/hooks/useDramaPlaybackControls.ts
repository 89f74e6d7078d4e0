import { useEffect, useState } from 'react'
import { getAiCaptionAwaitingContinue, shouldPlay } from '../model/playerState'
import type { EpisodeRun } from './useEpisodeRun'
import { useLasting } from './useLasting'

const HIDE_AFTER_MS = 2500
/** A shorter wait for the film passes as a cut. */
const LATE_AFTER_MS = 900

/** The controls come with a tap and whenever film or learner is waited for, and go by themselves while it runs. */
export function useDramaPlaybackControls({ state, isBuffering }: EpisodeRun, areSettingsOpen: boolean) {
  /** Counts the calls for them; 0 while they are hidden. */
  const [reveals, setReveals] = useState(0)
  const reveal = () => setReveals((count) => count + 1)

  const isWaiting = state.isPaused || getAiCaptionAwaitingContinue(state) !== null
  useEffect(() => {
    if (isWaiting) setReveals((count) => count + 1)
  }, [isWaiting])

  const mayHide = shouldPlay(state) && !areSettingsOpen
  useEffect(() => {
    if (!mayHide || reveals === 0) return
    const timer = setTimeout(() => setReveals(0), HIDE_AFTER_MS)
    return () => clearTimeout(timer)
  }, [mayHide, reveals])

  const isFilmLate = useLasting(state.isSeeking || isBuffering, LATE_AFTER_MS)

  return { isFilmLate, areVisible: reveals > 0 || isWaiting || isFilmLate, reveal, hide: () => setReveals(0) }
}
