import type { AudioStatus } from '@/platform/audio/types'

const START_LIMIT_MS = 2000
/** Longest pause for loading in the middle, and the longest wait for an end that isn't told. */
const STALL_LIMIT_MS = 1000

/** A sound that was asked for: how far it has been heard, and when it counts as over. */
export type SamplePlay = { heardUntil: number | null; limitAt: number }

export const startSamplePlay = (now: number): SamplePlay => ({
  heardUntil: null,
  limitAt: now + START_LIMIT_MS,
})

/**
 * What the player reports, taken with care: a file that never loads, and a sound that begins and ends between
 * two looks, are over too. Null: it is over.
 */
export function followSamplePlay(play: SamplePlay, status: AudioStatus, now: number): SamplePlay | null {
  const { playing, didJustFinish, playbackState, isBuffering, currentTime } = status
  if (didJustFinish || playbackState === 'error' || now >= play.limitAt) return null
  if (playing && currentTime > (play.heardUntil ?? -1)) {
    return { heardUntil: currentTime, limitAt: now + STALL_LIMIT_MS }
  }
  // Paused from outside, by a call for example.
  return play.heardUntil !== null && !playing && !isBuffering ? null : play
}
