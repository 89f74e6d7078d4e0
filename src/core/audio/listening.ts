import { createAudioPlayer } from '@/platform/audio'
import type { AudioPlayer, CreateAudioPlayer } from '@/platform/audio/types'
import { fallbackAudioStatus } from './safeAudioPlayer'

/** Nothing sounds into an open microphone: the recogniser would take the model's voice for the learner's. */

type Listener = { end(how: 'cancel'): void }

const listeners = new Set<Listener>()
const players = new Set<AudioPlayer>()

/** Told by whoever listens. Its beginning silences every player. */
export function setListening(listener: Listener, isListening: boolean): void {
  if (!isListening) return void listeners.delete(listener)
  if (listeners.has(listener)) return
  listeners.add(listener)
  for (const player of players) player.pause?.()
}

/** For a question that lies over whatever listens: what was said so far is dropped. */
export function endListening(): void {
  for (const listener of [...listeners]) listener.end('cancel')
}

/**
 * A player that keeps still while the app listens. What it is asked to play meanwhile is dropped. Once released it is
 * idle and ignores every call: a screen that has gone may still be waiting for it, and the system's player would throw.
 */
export const createQuietPlayer: CreateAudioPlayer = (source, options) => {
  const player = createAudioPlayer(source, options)
  let isReleased = false
  const whileAlive =
    <Args extends unknown[]>(act: (...args: Args) => void) =>
    (...args: Args) => {
      if (!isReleased) act(...args)
    }
  players.add(player)
  return {
    id: player.id,
    get currentStatus() {
      return isReleased ? fallbackAudioStatus(player) : player.currentStatus
    },
    play: () => (listeners.size > 0 ? Promise.resolve() : player.play()),
    pause: whileAlive(() => player.pause()),
    replace: whileAlive((next) => player.replace(next)),
    seekTo: (seconds) => (isReleased ? Promise.resolve() : player.seekTo(seconds)),
    setPlaybackRate: whileAlive((rate) => player.setPlaybackRate(rate)),
    setVolume: whileAlive((volume) => player.setVolume(volume)),
    setMuted: whileAlive((muted) => player.setMuted(muted)),
    release: whileAlive(() => {
      isReleased = true
      players.delete(player)
      player.release()
    }),
  }
}
