import chime from '@assets/sounds/chime.wav'
import wrong from '@assets/sounds/wrong.wav'
import { Asset } from 'expo-asset'
import { onPress } from '@/platform/pressedMedia'
import type { KeySound, KeySoundName } from './types'

/** A sound that could not start by then would only confuse. */
const LATEST_START_MS = 150

const sources: Record<KeySoundName, number> = { chime, wrong }

let users = 0
let context: AudioContext | null = null
const buffers: Partial<Record<KeySoundName, AudioBuffer>> = {}

async function load(name: KeySoundName, into: AudioContext) {
  if (buffers[name]) return
  const response = await fetch(Asset.fromModule(sources[name]).uri)
  buffers[name] = await into.decodeAudioData(await response.arrayBuffer())
}

function start(name: KeySoundName, on: AudioContext) {
  const buffer = buffers[name]
  if (!buffer) return
  const node = on.createBufferSource()
  node.buffer = buffer
  node.connect(on.destination)
  node.start()
}

// Safari begins only in a press, which a key's touch-down is not yet, and stops for a phone call.
onPress(() => void context?.resume().catch(() => {}))

export const keySound: KeySound = {
  open() {
    users += 1
    if (!context && typeof AudioContext !== 'undefined') {
      const opened = new AudioContext({ latencyHint: 'interactive' })
      context = opened
      for (const name of Object.keys(sources) as KeySoundName[]) load(name, opened).catch(() => {})
    }
    let isOpen = true
    return () => {
      if (!isOpen) return
      isOpen = false
      users -= 1
      if (users > 0 || !context) return
      context.close().catch(() => {})
      context = null
    }
  },

  play(name) {
    const current = context
    if (!current) return
    if (current.state === 'running') {
      start(name, current)
      return
    }
    // The browser holds sound back until the first touch.
    const askedAt = Date.now()
    current
      .resume()
      .then(() => {
        if (Date.now() - askedAt <= LATEST_START_MS && current === context) start(name, current)
      })
      .catch(() => {})
  },
}
