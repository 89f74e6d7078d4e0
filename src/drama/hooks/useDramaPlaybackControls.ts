import { useEffect, useState } from 'react'
import { type DramaPlayerState, getAiCaptionAwaitingContinue, shouldPlay } from '../model/playerState'

const HIDE_AFTER_MS = 2500

/** The controls come with a tap or when the film waits for the learner, and go by themselves while it runs. */
export function useDramaPlaybackControls(state: DramaPlayerState, areSettingsOpen: boolean) {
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

  return { areVisible: reveals > 0 || isWaiting, reveal, hide: () => setReveals(0) }
}
