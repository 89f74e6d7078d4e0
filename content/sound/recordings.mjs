/**
 * The recordings of chats and calls. One stays as it is until its text, the sound of a word or its voice changes:
 * `recordings.tsv` has what each was made from, and its length.
 */
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { CONTENT, hash, MEDIA, remove, source, write } from '../story/files.mjs'
import { asPhonemes } from './korean.mjs'
import { speak } from './speak.mjs'
import { VOICES } from './voices.mjs'

const LIST = 'sound/recordings.tsv'
const speaking = source('sound/speak.mjs')
const known = new Map(
  source(LIST)
    .trimEnd()
    .split('\n')
    .map((row) => {
      const [path, recipe, durationMs] = row.split('\t')
      return [path, { recipe, durationMs: Number(durationMs) }]
    }),
)
const asked = new Set()
/** What is spoken in this run, by its recipe: the same answer may belong to several callers. */
const begun = new Map()

/** Makes sure that storage has the text's recording at `path`, and tells its length. */
export async function keepRecording(path, { ko, spoken }, voice) {
  asked.add(path)
  const recipe = hash(speaking, asPhonemes(ko, spoken), VOICES[voice]).slice(0, 16)
  if (known.get(path)?.recipe !== recipe || !existsSync(MEDIA + path)) {
    if (!begun.has(recipe))
      begun.set(
        recipe,
        speak(ko, voice, MEDIA + path, { spoken }).then((said) => ({ ...said, path })),
      )
    const first = await begun.get(recipe)
    if (first.path !== path) write(MEDIA + path, readFileSync(MEDIA + first.path))
    known.set(path, { recipe, durationMs: first.durationMs })
  }
  return known.get(path).durationMs
}

/** Removes the recordings in `folder` that this run hasn't asked for. */
export function removeOtherRecordings(folder) {
  for (const path of known.keys()) if (path.startsWith(folder) && !asked.has(path)) remove(MEDIA + path)
}

// Also when a run breaks off, so that the next one goes on from there.
process.on('exit', () => {
  const rows = [...known].flatMap(([path, { recipe, durationMs }]) =>
    existsSync(MEDIA + path) ? `${path}\t${recipe}\t${durationMs}\n` : [],
  )
  writeFileSync(CONTENT + LIST, rows.sort().join(''))
})
