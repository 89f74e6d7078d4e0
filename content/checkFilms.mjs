/**
 * Holds every word's time, as the rows give it, against the sound that lies in storage: where a word is said to
 * begin, sound must rise out of quiet, and where it is said to end, fall into it. `npm run check:films -- [id …]`
 */
import { relative } from 'node:path'
import { MEDIA, samplesOf } from './story/files.mjs'
import { storedFilms } from './story/stored.mjs'

const RATE = 16000
const STEP = 0.005
/** Seconds of quiet that part two words at least. */
const GAP = 0.02
const QUIET = 120
const ALLOWED_MS = 100

/** Where sound begins and ends, in seconds. */
function edgesOf(file) {
  const samples = samplesOf(file, RATE)
  const edges = { start: [], end: [] }
  for (let step = 0; step * STEP * RATE < samples.length; step++) {
    const heard = samples.subarray(step * STEP * RATE, (step + 1) * STEP * RATE)
    if (Math.sqrt(heard.reduce((sum, sample) => sum + sample ** 2, 0) / heard.length) < QUIET) continue
    if (step * STEP - (edges.end.at(-1) ?? -1) > GAP - STEP / 2) edges.start.push(step * STEP)
    else edges.end.pop()
    edges.end.push((step + 1) * STEP)
  }
  return edges
}

const offs = []
for (const { sound, lines } of storedFilms(process.argv.slice(2))) {
  const edges = edgesOf(sound)
  for (const word of lines.flat()) {
    const offAt = (edge) => Math.min(...edges[edge].map((time) => Math.abs(time - word[edge])))
    const ms = Math.round(Math.max(offAt('start'), offAt('end')) * 1000)
    offs.push(ms)
    if (ms < ALLOWED_MS) continue
    console.error(`${relative(MEDIA, sound)}: ${word.word} at ${word.start} s is ${ms} ms off`)
    process.exitCode = 1
  }
}
offs.sort((a, b) => a - b)
console.log(
  `${offs.length} words: ${offs[offs.length >> 1]} ms off in the middle, ${offs.at(-1)} ms at worst`,
)
