import { execFile } from 'node:child_process'
import { mkdir, mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { promisify } from 'node:util'
import { asSpoken } from './korean.mjs'
import { VOICES } from './voices.mjs'

const run = promisify(execFile)
/** Every recording is equally loud, and two at once stay below full scale. */
export const LOUDNESS = -21.5
const PEAK = -6.5
const NO_SOUND = 'silence 1 0.005 0.4%'.split(' ')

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

/** Speaks one Korean text, as MP3 or, for a film, as WAV. Needs espeak-ng, sox and ffmpeg. */
export async function speak(text, voice, file, { pace = 1 } = {}) {
  const [variant, speed, pitch] = VOICES[voice]
  const folder = await mkdtemp(join(tmpdir(), 'speak-'))
  const [raw, clean] = [join(folder, 'raw.wav'), join(folder, 'clean.wav')]
  await run('espeak-ng', [
    '-v',
    `ko+${variant}`,
    '-s',
    String(Math.round(speed * pace)),
    '-p',
    String(pitch),
    '-g',
    '1',
    '-w',
    raw,
    asSpoken(text),
  ])
  await run('sox', [
    '-D',
    raw,
    '-r',
    '44100',
    '-c',
    '1',
    clean,
    'gain',
    '-6',
    'highpass',
    '90',
    'lowpass',
    '7800',
    ...NO_SOUND,
    'reverse',
    ...NO_SOUND,
    'fade',
    'l',
    '0.03',
    'reverse',
    'pad',
    '0.03',
    '0.12',
  ])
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
      ...(file.endsWith('.wav') ? [] : ['-b:a', '64k']),
      '-map_metadata',
      '-1',
      '-fflags',
      '+bitexact',
      '-flags:a',
      '+bitexact',
      file,
    ])
    const off = LOUDNESS - (await loudness(file))
    if (Math.abs(off) < 0.2) break
    gain += off
  }
  await rm(folder, { recursive: true })
}

/** Does the jobs a few at a time. */
export async function inTurns(jobs, atOnce = 4) {
  const waiting = [...jobs]
  await Promise.all(
    Array.from({ length: atOnce }, async () => {
      for (let job = waiting.shift(); job; job = waiting.shift()) await job()
    }),
  )
}
