import { readFileSync, renameSync } from 'node:fs'
import { asPhonemes } from '../sound/korean.mjs'
import { speak } from '../sound/speak.mjs'
import { VOICES } from '../sound/voices.mjs'
import { cached, cacheName, MEDIA, source, write } from './files.mjs'

/** Who says the learner's lines for them to repeat. */
export const MODEL_VOICE = 'seoyeon'
export const PACE = { normal: 0.94, slow: 0.68 }

const speaking = source('sound/speak.mjs')

/** A text's recording: its `file`, its `durationMs`, and its `words` with their times and romanizations. */
export async function record({ ko, spoken, roman }, voice, { pace = PACE.normal, format = 'mp3' } = {}) {
  const recipe = [speaking, ko, asPhonemes(ko, spoken), VOICES[voice], pace, format]
  const file = `${cacheName(recipe)}.${format}`
  const notes = await cached(recipe, 'json', async (draft) => {
    // Stories that are made at the same time may say the same.
    const sound = `${draft}.${format}`
    write(draft, JSON.stringify(await speak(ko, voice, sound, { pace, spoken })))
    renameSync(sound, file)
  })
  const { durationMs, words } = JSON.parse(readFileSync(notes, 'utf8'))
  const romans = roman.split(' ')
  return { file, durationMs, words: words.map((word, index) => ({ ...word, roman: romans[index] })) }
}

/** The same, laid into storage at `path`. */
export async function store(path, ...what) {
  const recording = await record(...what)
  write(MEDIA + path, readFileSync(recording.file))
  return recording
}

/** Word times as simulations and clips keep them. */
export const inSeconds = (words) =>
  words.map(({ text, roman, startMs, endMs }) => ({
    word: text,
    roman,
    startTime: startMs / 1000,
    endTime: endMs / 1000,
  }))
