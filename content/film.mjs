/**
 * Films a story in which one character speaks to the learner and waits for the answers:
 * `npm run film -- stories/cafe.json out/cafe`. Writes the film, the silent film, the sound alone, a still, a
 * stream in pieces of two seconds and `timings.json`. Needs espeak-ng, sox and ffmpeg.
 */
import { execFileSync } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { figure } from './draw/figure.mjs'
import { place } from './draw/ink.mjs'
import { png } from './draw/render.mjs'
import { SCENES } from './draw/scenes.mjs'
import { asSpoken, romanize } from './sound/korean.mjs'
import { speak } from './sound/speak.mjs'

const FPS = 25
const RATE = 44100
const HEADER = 44
const [storyFile, folder] = process.argv.slice(2)
if (!storyFile || !folder)
  throw new Error('Name a story and a folder: npm run film -- stories/cafe.json out/cafe')
const { character, scene, lines } = JSON.parse(readFileSync(storyFile, 'utf8'))

const parts = join(folder, 'parts')
mkdirSync(parts, { recursive: true })
const part = (name) => join(parts, name)
const ffmpeg = (...args) => execFileSync('ffmpeg', ['-y', '-v', 'error', ...args])
const ms = (samples) => Math.round((samples / RATE) * 1000)

/** Each word gets its share of the line by the syllables that are heard. */
function wordTimings(text, start, end) {
  const words = text.split(/\s+/)
  const weights = words.map(
    (word) => asSpoken(word).replace(/[^가-힣]/g, '').length + (/[.,?!]$/.test(word) ? 0.8 : 0),
  )
  const whole = weights.reduce((sum, weight) => sum + weight, 0)
  let passed = 0
  return words.map((word, index) => {
    const from = start + ((end - start) * passed) / whole
    passed += weights[index]
    return {
      text: word,
      roman: romanize(word),
      startMs: Math.round(from),
      endMs: Math.round(start + ((end - start) * passed) / whole),
    }
  })
}

// The voice, with room for the answers.
const pieces = [Buffer.alloc(Math.round(0.5 * RATE) * 2)]
const timings = []
let position = pieces[0].length / 2
for (const [index, { text, answerSeconds = 0 }] of lines.entries()) {
  const file = part(`line-${index}.wav`)
  await speak(text, character, file)
  const wav = readFileSync(file)
  const voice = wav.subarray(wav.indexOf('data') + 8)
  const silence = Buffer.alloc(Math.round((0.35 + answerSeconds) * RATE) * 2)
  const start = ms(position)
  position += voice.length / 2
  const end = ms(position)
  position += silence.length / 2
  timings.push({
    text,
    roman: romanize(text),
    startMs: start,
    endMs: end,
    words: wordTimings(text, start, end),
    answer: answerSeconds ? { startMs: end, endMs: ms(position) } : null,
  })
  pieces.push(voice, silence)
}
const sound = Buffer.concat(pieces)
const header = Buffer.from(readFileSync(part('line-0.wav')).subarray(0, HEADER))
header.write('data', 36)
header.writeUInt32LE(36 + sound.length, 4)
header.writeUInt32LE(sound.length, 40)
writeFileSync(part('voice.wav'), Buffer.concat([header, sound]))

// One picture for each mouth, with the eyes open and shut; the place behind stays still.
const MOUTHS = {
  calm: {},
  round: { mouth: 'round' },
  smile: { mouth: 'smile' },
  glad: { eyes: 'joy', brows: 'glad', mouth: 'smile' },
}
for (const [name, mood] of Object.entries(MOUTHS)) {
  for (const shut of [false, true]) {
    const person = figure(character, shut && name !== 'glad' ? { ...mood, eyes: 'shut' } : mood)
    writeFileSync(
      part(`${name}${shut ? '-shut' : ''}.png`),
      await png(place(-30, 660, 1.14, person), 1080, 1960, 720, { margin: 300 }),
    )
  }
}
writeFileSync(part('place.png'), await png(SCENES[scene](), 1080, 1920, 720))

const frameLength = RATE / FPS
const moodAt = (time) => lines[timings.findLastIndex(({ startMs }) => startMs <= time)]?.mood
let list = ''
let mouth = 'calm'
let held = 0
for (let frame = 0; frame * frameLength < sound.length / 2; frame++) {
  let energy = 0
  const first = Math.floor(frame * frameLength)
  for (let i = first; i < first + frameLength && i < sound.length / 2; i++)
    energy += sound.readInt16LE(i * 2) ** 2
  const loudness = Math.sqrt(energy / frameLength)
  if (held-- <= 0) {
    mouth = loudness < 350 ? (moodAt((frame / FPS) * 1000) ?? 'calm') : loudness < 2600 ? 'round' : 'smile'
    held = 2
  }
  list += `file '${mouth}${frame % 88 < 4 ? '-shut' : ''}.png'\nduration ${1 / FPS}\n`
}
writeFileSync(part('frames.txt'), list)

const exact = [
  '-map_metadata',
  '-1',
  '-fflags',
  '+bitexact',
  '-flags:v',
  '+bitexact',
  '-flags:a',
  '+bitexact',
]
const file = (name) => join(folder, name)
// The character breathes: a few points up and down in three seconds.
ffmpeg(
  '-loop',
  '1',
  '-framerate',
  String(FPS),
  '-i',
  part('place.png'),
  '-f',
  'concat',
  '-safe',
  '0',
  '-i',
  part('frames.txt'),
  '-i',
  part('voice.wav'),
  '-filter_complex',
  "[0][1]overlay=x=0:y='5*sin(2*PI*t/3.2)':shortest=1,format=yuv420p[film]",
  '-map',
  '[film]',
  '-map',
  '2:a',
  '-r',
  String(FPS),
  '-c:v',
  'libx264',
  '-profile:v',
  'main',
  '-level',
  '3.1',
  '-preset',
  'medium',
  '-crf',
  '25',
  '-threads',
  '4',
  '-g',
  String(FPS),
  '-keyint_min',
  String(FPS),
  '-sc_threshold',
  '0',
  '-c:a',
  'aac',
  '-b:a',
  '96k',
  '-ac',
  '2',
  '-movflags',
  '+faststart',
  '-shortest',
  ...exact,
  file('main.mp4'),
)
ffmpeg(
  '-i',
  file('main.mp4'),
  '-an',
  '-c',
  'copy',
  '-movflags',
  '+faststart',
  ...exact,
  file('main_silent.mp4'),
)
ffmpeg('-i', file('main.mp4'), '-vn', '-c', 'copy', ...exact, file('main_audio.m4a'))
ffmpeg('-ss', '1', '-i', file('main.mp4'), '-frames:v', '1', '-q:v', '4', ...exact, file('thumbnail.jpg'))
mkdirSync(file('stream'), { recursive: true })
ffmpeg(
  '-i',
  file('main.mp4'),
  '-c',
  'copy',
  '-f',
  'hls',
  '-hls_time',
  '2',
  '-hls_playlist_type',
  'vod',
  '-hls_segment_filename',
  file('stream/%03d.ts'),
  file('stream/index.m3u8'),
)
writeFileSync(
  file('timings.json'),
  `${JSON.stringify({ durationMs: ms(sound.length / 2), lines: timings }, null, 2)}\n`,
)
rmSync(parts, { recursive: true })
console.log(`${dirname(file('main.mp4'))}: ${(sound.length / 2 / RATE).toFixed(1)} s`)
