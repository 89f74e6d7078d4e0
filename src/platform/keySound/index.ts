import chime from '@assets/sounds/chime.wav'
import wrong from '@assets/sounds/wrong.wav'
import { createAudioPlayer } from '@/platform/audio'
import type { AudioPlayer } from '@/platform/audio/types'
import type { KeySound, KeySoundName } from './types'

/** Players take turns, so that a fast key never waits for the sound of the one before. */
const VOICES = 3

type Voices = { players: AudioPlayer[]; next: number }

let users = 0
let voices: Record<KeySoundName, Voices> | null = null

const createVoices = (source: number): Voices => ({
  players: Array.from({ length: VOICES }, () => createAudioPlayer(source)),
  next: 0,
})

async function playFromStart(player: AudioPlayer) {
  await player.seekTo(0)
  await player.play()
}

export const keySound: KeySound = {
  open() {
    users += 1
    try {
      voices ??= { chime: createVoices(chime), wrong: createVoices(wrong) }
    } catch {
      // Typing goes on without sound.
    }
    let isOpen = true
    return () => {
      if (!isOpen) return
      isOpen = false
      users -= 1
      if (users > 0 || !voices) return
      for (const player of [...voices.chime.players, ...voices.wrong.players]) player.release()
      voices = null
    }
  },

  play(name) {
    const voice = voices?.[name]
    const player = voice?.players[voice.next]
    if (!voice || !player) return
    voice.next = (voice.next + 1) % VOICES
    playFromStart(player).catch(() => {})
  },
}
