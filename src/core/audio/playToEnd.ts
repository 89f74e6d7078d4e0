import type { AudioStatus } from '@/platform/audio/types'
import { timeInFront } from '../timeInFront'
import { wait } from '../wait'
import { pauseAudioPlayerSafely, replaceAndPlayAudioPlayer } from './safeAudioPlayer'

const START_LIMIT_MS = 2000
/** Longest pause for loading in the middle, and the longest wait for an end that isn't told. */
const STALL_LIMIT_MS = 1000
const POLL_MS = 50

/** A sound that was asked for: how far it has been heard, and when it counts as over. */
type SoundPlay = { heardUntil: number | null; limitAt: number }

export const startSoundPlay = (now: number): SoundPlay => ({
  heardUntil: null,
  limitAt: now + START_LIMIT_MS,
})

/**
 * What the player reports, taken with care: a file that never loads, and a sound that begins and ends between
 * two looks, are over too. Null: it is over.
 */
export function followSoundPlay(play: SoundPlay, status: AudioStatus, now: number): SoundPlay | null {
  const { playing, didJustFinish, playbackState, isBuffering, currentTime } = status
  if (didJustFinish || playbackState === 'error' || now >= play.limitAt) return null
  if (playing && currentTime > (play.heardUntil ?? -1)) {
    return { heardUntil: currentTime, limitAt: now + STALL_LIMIT_MS }
  }
  // Paused from outside, by a call for example.
  return play.heardUntil !== null && !playing && !isBuffering ? null : play
}

/**
 * For a sound that the microphone waits for. It settles with the end of the sound, however that comes, and never
 * fails. A browser answers a start only when the file has come: one that takes too long is taken back, so that it
 * can't sound into the recording later.
 */
export async function playToEnd({
  onHeard,
  shouldContinue = () => true,
  ...args
}: Parameters<typeof replaceAndPlayAudioPlayer>[0] & {
  onHeard?: (status: AudioStatus) => void
}): Promise<void> {
  let play: SoundPlay | null = startSoundPlay(timeInFront())
  const start = { hasFailed: false }
  void replaceAndPlayAudioPlayer({ ...args, shouldContinue: () => play !== null && shouldContinue() }).then(
    (outcome) => {
      start.hasFailed = outcome === 'failed'
    },
  )
  while (play) {
    await wait(POLL_MS)
    if (!shouldContinue()) return
    const status = args.player.currentStatus
    play = start.hasFailed ? null : followSoundPlay(play, status, timeInFront())
    if (play && play.heardUntil !== null) onHeard?.(status)
  }
  pauseAudioPlayerSafely(args)
}
