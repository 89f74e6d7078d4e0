import { execFile } from 'node:child_process'
import { rmSync } from 'node:fs'
import { mkdir, mkdtemp, readdir, readFile, rm, symlink, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { promisify } from 'node:util'
import { asPhonemes } from './korean.mjs'
import { VOICES } from './voices.mjs'

const run = promisify(execFile)
/** Every recording is equally loud, and two at once stay below full scale. */
const LOUDNESS = -21.5
const PEAK = -6.5
/** Of the synthesiser's output. */
const RATE = 22050
const WAV_HEADER = 44
const AUDIBLE = 40
/** Seconds between two words, by the sign after the first. */
const PAUSE = { '': 0.045, ',': 0.22, '.': 0.38, '?': 0.38, '!': 0.38 }

export async function loudness(file) {
  // A second of quiet gives the meter a whole window even for one short word; it does not count.
  const { stderr } = await run('ffmpeg', [
    '-hide_banner',
    '-nostats',
    '-i',
    file,
    '-af',
    'apad=pad_dur=1,ebur128',
    '-f',
    'null',
    '-',
  ])
  return Number(/Summary:[\s\S]*?I:\s+(-?[\d.]+) LUFS/.exec(stderr)[1])
}

/** The synthesiser's data, with the echo taken out of its voices. Made once. */
let voiceData
async function withoutEcho() {
  const { stdout } = await run('espeak-ng', ['--version'])
  const installed = /Data at: (.+)/.exec(stdout)[1].trim()
  const folder = await mkdtemp(join(tmpdir(), 'voices-'))
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }))
  const data = join(folder, 'espeak-ng-data')
  await mkdir(join(data, 'voices/!v'), { recursive: true })
  for (const name of await readdir(installed))
    if (name !== 'voices') await symlink(join(installed, name), join(data, name))
  for (const [variant] of Object.values(VOICES)) {
    const settings = await readFile(join(installed, 'voices/!v', variant), 'utf8')
    await writeFile(join(data, 'voices/!v', variant), settings.replace(/^echo .*$/gm, ''))
  }
  return folder
}

/** The stretches of sound between long silences, as [first sample, end]. */
function stretches(samples) {
  const found = []
  for (let at = 0; at < samples.length; at++) {
    if (Math.abs(samples[at]) < AUDIBLE) continue
    const last = found.at(-1)
    if (last && at - last[1] < 0.35 * RATE) last[1] = at + 1
    else found.push([at, at + 1])
  }
  return found
}

/**
 * The line is spoken whole, so that it keeps its melody, but with long silences between its words. These are
 * cut down to a speaker's, and so the place of every word is known to the sample.
 */
async function synthesize(text, voice, pace, spoken) {
  if (!VOICES[voice]) throw new Error(`There is no voice "${voice}"`)
  const [variant, speed, pitch] = VOICES[voice]
  const said = asPhonemes(text, spoken)
  voiceData ??= withoutEcho()
  const { stdout } = await run(
    'espeak-ng',
    [
      `--path=${await voiceData}`,
      ...`-v ko+${variant} -s ${Math.round(speed * pace)} -p ${pitch} -g 70 --stdout`.split(' '),
      said.map(({ phonemes, ending }) => `[[${phonemes}]]${ending}`).join(' '),
    ],
    { encoding: 'buffer', maxBuffer: 1 << 28 },
  )
  const samples = new Int16Array(Uint8Array.from(stdout.subarray(WAV_HEADER)).buffer)
  const found = stretches(samples)
  if (found.length !== said.length)
    throw new Error(`"${text}" has ${said.length} words, but the voice said ${found.length}`)

  const texts = text.trim().split(/\s+/)
  const pieces = []
  let length = 0
  const add = (piece) => {
    pieces.push(Buffer.from(piece.buffer, piece.byteOffset, piece.byteLength))
    length += piece.length
    return Math.round((length / RATE) * 1000)
  }
  const quiet = (seconds) => add(new Int16Array(Math.round(seconds * RATE)))
  const words = found.map(([from, to], index) => {
    const startMs = quiet(index === 0 ? 0.03 : PAUSE[said[index - 1].ending] / pace)
    return { text: texts[index], startMs, endMs: add(samples.subarray(from, to)) }
  })
  const durationMs = quiet(0.12)
  return { sound: Buffer.concat(pieces), words, durationMs }
}

/**
 * Speaks one Korean text, as MP3 or, for a film, as WAV, and tells its length and when each word is heard.
 * `spoken` writes out digits and Latin letters. Needs espeak-ng, sox and ffmpeg.
 */
export async function speak(text, voice, file, { pace = 1, spoken } = {}) {
  const { sound, words, durationMs } = await synthesize(text, voice, pace, spoken)
  const folder = await mkdtemp(join(tmpdir(), 'speak-'))
  const [raw, clean] = [join(folder, 'raw.s16'), join(folder, 'clean.wav')]
  await writeFile(raw, sound)
  const filters = 'gain -6 highpass 90 lowpass 7800'.split(' ')
  await run('sox', ['-D', '-r', String(RATE), '-c', '1', raw, '-r', '44100', clean, ...filters])
  await mkdir(dirname(file), { recursive: true })
  // The limiter and the encoder take a little away, so the gain is found in steps.
  let gain = LOUDNESS - (await loudness(clean))
  for (let step = 0; step < 6; step++) {
    const filter = `volume=${gain.toFixed(2)}dB,alimiter=limit=${(10 ** (PEAK / 20)).toFixed(4)}:attack=1:release=40:level=disabled:latency=1`
    await run('ffmpeg', [
      '-y',
      '-v',
      'error',
      '-i',
      clean,
      '-af',
      filter,
      ...(file.endsWith('.wav') ? [] : ['-ar', '32000', '-b:a', '40k']),
      '-map_metadata',
      '-1',
      '-fflags',
      '+bitexact',
      '-flags:a',
      '+bitexact',
      file,
    ])
    const off = LOUDNESS - (await loudness(file))
    if (Math.abs(off) < 0.25) break
    gain += off
  }
  await rm(folder, { recursive: true })
  return { durationMs, words }
}

/** Does the jobs a few at a time. */
export async function inTurns(jobs, atOnce = Number(process.env.JOBS ?? 4)) {
  const waiting = [...jobs]
  await Promise.all(
    Array.from({ length: atOnce }, async () => {
      for (let job = waiting.shift(); job; job = waiting.shift()) await job()
    }),
  )
}
