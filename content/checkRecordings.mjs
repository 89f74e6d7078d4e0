/**
 * Measures every recording: equally loud within 1 dB, less than 100 ms of quiet at the start, nothing
 * clipped, and every romanization as it sounds. `npm run check`; with `-- --spoken` it also lists each text as it was given to the voice.
 */
import { execFile } from 'node:child_process'
import { mkdtemp, readdir, readFile, rm, stat } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { promisify } from 'node:util'
import { LIBRARY_VOCA_LESSONS } from '../src/vocabulary/data/libraryVocaLessons.ts'
import { asSpoken, romanize } from './sound/korean.mjs'
import { inTurns, loudness, speak } from './sound/speak.mjs'
import { EXCLAMATIONS, MORNING } from './sound/voices.mjs'

const run = promisify(execFile)
const root = fileURLToPath(new URL('../', import.meta.url))
const RATE = 44100

const files = []
for (const folder of ['assets/sounds', 'supabase/seed/media']) {
  for (const file of await readdir(root + folder, { recursive: true }))
    if (file.endsWith('.mp3')) files.push(`${folder}/${file}`)
}

const faults = []
const levels = []
await inTurns(
  files.sort().map((file) => async () => {
    const { stdout } = await run(
      'ffmpeg',
      ['-v', 'error', '-i', root + file, '-f', 'f32le', '-ac', '1', '-ar', String(RATE), '-'],
      { encoding: 'buffer', maxBuffer: 1 << 28 },
    )
    const wave = new Float32Array(stdout.buffer, stdout.byteOffset, stdout.length / 4)
    const peak = wave.reduce((highest, value) => Math.max(highest, Math.abs(value)), 0)
    const start = (wave.findIndex((value) => Math.abs(value) > peak * 0.02) / RATE) * 1000
    const level = await loudness(root + file)
    levels.push(level)
    if (peak >= 0.99) faults.push(`${file}: clipped`)
    if (start >= 100) faults.push(`${file}: ${Math.round(start)} ms of quiet at the start`)
    if ((await stat(root + file)).size < 1024) faults.push(`${file}: too small`)
    if (!(wave.length > 0.3 * RATE)) faults.push(`${file}: hardly any sound`)
  }),
)
for (const { patternPrompt, words } of LIBRARY_VOCA_LESSONS) {
  const texts = [
    patternPrompt,
    ...words.flatMap((word) => [{ korean: word.wordKor, roman: word.roman }, word.sentence]),
  ]
  for (const { korean, roman } of texts) {
    if (roman !== romanize(korean))
      faults.push(`${korean}: romanized ${roman}, sounds like ${romanize(korean)}`)
  }
}

/** Each pair differs in one consonant, which the voice must not swallow. */
const PAIRS =
  '싸요/사요,정말 싸요/정말 사요,도민 씨/도민 시,있어요/이서요,토끼/토기,아빠/아바,우리 딸/우리 달,너무 짜요/너무 자요'
const scratch = await mkdtemp(join(tmpdir(), 'pairs-'))
for (const pair of PAIRS.split(',')) {
  const sounds = []
  for (const text of pair.split('/')) {
    await speak(text, 'do_min', join(scratch, 'said.wav'))
    sounds.push(await readFile(join(scratch, 'said.wav')))
  }
  if (sounds[0].equals(sounds[1])) faults.push(`${pair}: the voice says both alike`)
}
await rm(scratch, { recursive: true })

const spread = Math.max(...levels) - Math.min(...levels)
if (spread > 1) faults.push(`Loudness differs by ${spread.toFixed(2)} dB`)

if (process.argv.includes('--spoken')) {
  const texts = LIBRARY_VOCA_LESSONS.flatMap(({ patternPrompt, words }) => [
    patternPrompt.korean,
    ...words.flatMap((word) => [word.wordKor, word.sentence.korean]),
  ])
  for (const text of [...Object.values(EXCLAMATIONS), ...Object.values(MORNING), ...texts])
    console.log(`${text} → ${asSpoken(text)}`)
}
console.log(`${files.length} recordings, ${Math.min(...levels)} to ${Math.max(...levels)} LUFS`)
for (const fault of faults) console.error(fault)
process.exitCode = faults.length ? 1 : 0
