import { createAudioPlayer } from '@/platform/audio'
import type { AudioPlayer, CreateAudioPlayer } from '@/platform/audio/types'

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

/** A player that keeps still while the app listens. What it is asked to play meanwhile is dropped. */
export const createQuietPlayer: CreateAudioPlayer = (source, options) => {
  const player = createAudioPlayer(source, options)
  const { play, release } = player
  players.add(player)
  return Object.assign(player, {
    play: () => (listeners.size > 0 ? Promise.resolve() : play.call(player)),
    release() {
      players.delete(player)
      release.call(player)
    },
  })
}
