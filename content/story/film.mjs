/** Lays takes one after the other on a clock, and films them. */
import { execFileSync, spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { cached, EXACT, ffmpeg, hash, MEDIA, remove, source } from './files.mjs'
import { DRAWING, frame, HEIGHT, WIDTH } from './stage.mjs'
import { record } from './voice.mjs'

const FRAME_MS = 50
/** Samples a second of the recordings, and of the film. */
const RATE = 44100
const FILM_RATE = 24000
/** The sound encoder begins this many samples early, and a stream has no way to say so. */
const LEAD_IN = 1024

const inSamples = (ms) => Math.round((ms * RATE) / 1000)
const inFrames = (ms) => Math.ceil(ms / FRAME_MS) * FRAME_MS

export function createReel() {
  const takes = []
  let clock = 0
  let isCut = false
  return {
    takes,
    now: () => clock,
    /** Films a step; one without a speaker waits in silence. Tells its times on the film's clock. */
    async add(step, { leadMs = 350, tailMs = 750, pace } = {}) {
      const { view, who, mood, gesture, held } = step
      const voice = who && (await record(step.text, who, { pace, format: 'wav' }))
      // A player that seeks may land a frame early.
      const fromMs = clock
      const startMs = isCut ? clock + 100 : clock
      const voiceMs = startMs + leadMs
      clock = inFrames(voiceMs + (voice?.durationMs ?? 0) + tailMs)
      isCut = false
      const words = (voice?.words ?? []).map((word) => ({
        ...word,
        startMs: voiceMs + word.startMs,
        endMs: voiceMs + word.endMs,
      }))
      takes.push({ view, who, mood, gesture, held, sound: voice?.file, fromMs, voiceMs, words, toMs: clock })
      return { startMs, endMs: clock, words }
    },
    /** The picture stays as it is. */
    wait(ms) {
      clock += inFrames(ms)
      takes.at(-1).toMs = clock
    },
    /** Where a player stops or jumps, it runs a little over: it must not see the next take. */
    cut(ms = 350) {
      this.wait(ms)
      isCut = true
    },
  }
}

function soundOf(takes) {
  const sound = new Int16Array(inSamples(takes.at(-1).toMs))
  for (const take of takes.filter((one) => one.sound)) {
    const wav = readFileSync(take.sound)
    const voice = Uint8Array.from(wav.subarray(wav.indexOf('data') + 8))
    sound.set(new Int16Array(voice.buffer), inSamples(take.voiceMs))
  }
  return sound
}

/** The speaker's face and height at a time: the mouth follows the sound, the head nods with the words. */
function momentAt(take, ms, sound) {
  const since = ms - take.fromMs
  const moment = { blinks: since % 3200 >= 2900 && since % 3200 < 3000 }
  if (take.gesture === 'bow' && since >= 150 && since < 1150) {
    const drop = 2 * Math.round(24 * Math.sin((Math.PI * (since - 150)) / 1000))
    Object.assign(moment, { drop, blinks: drop > 20 })
  }
  if (take.view.show) return { drop: [28, 16, 8, 4][since / FRAME_MS] ?? 0 }
  if (!(ms >= take.words[0]?.startMs - FRAME_MS && ms < take.words.at(-1).endMs)) return moment
  // A mouth is held for two frames.
  const first = inSamples(ms - (since % (2 * FRAME_MS)))
  const heard = sound.subarray(first, first + inSamples(2 * FRAME_MS))
  const loudness = Math.sqrt(heard.reduce((sum, sample) => sum + sample ** 2, 0) / heard.length)
  const word = take.words.findLast(({ startMs }) => startMs <= ms)
  const nod = word ? [2, 4, 4, 4, 2][Math.floor((ms - word.startMs) / FRAME_MS)] : 0
  return {
    talk: loudness < 700 ? 0 : loudness < 2700 ? 1 : 2,
    blinks: moment.drop > 20,
    drop: moment.drop ?? nod ?? 0,
  }
}

/** In the encoder's own form, so that a frame that comes again costs nothing. */
function asVideo(rgba) {
  const area = WIDTH * HEIGHT
  const out = Buffer.alloc(area * 1.5)
  for (let at = 0; at < area; at++)
    out[at] = 16.5 + 0.1826 * rgba[at * 4] + 0.6142 * rgba[at * 4 + 1] + 0.062 * rgba[at * 4 + 2]
  const mean = (at) => (rgba[at] + rgba[at + 4] + rgba[at + WIDTH * 4] + rgba[at + WIDTH * 4 + 4]) / 4
  for (let to = 0; to < area / 4; to++) {
    const at = (Math.floor(to / (WIDTH / 2)) * WIDTH + (to % (WIDTH / 2))) * 8
    const red = mean(at)
    const green = mean(at + 1)
    const blue = mean(at + 2)
    out[area + to] = 128.5 - 0.1006 * red - 0.3386 * green + 0.4392 * blue
    out[area * 1.25 + to] = 128.5 + 0.4392 * red - 0.3989 * green - 0.0403 * blue
  }
  return out
}

async function encode(takes, sound, file) {
  const perSecond = 1000 / FRAME_MS
  const settings = `-y -v error -f rawvideo -pix_fmt yuv420p -s ${WIDTH}x${HEIGHT} -r ${perSecond} -i -
    -c:v libx264 -profile:v high -level 3.1 -preset faster -tune animation -crf 39 -bf 0 -threads 1
    -g ${perSecond} -sc_threshold 0 -force_key_frames ${takes.map((take) => take.fromMs / 1000)}
    -colorspace bt709 -color_primaries bt709 -color_trc bt709`
  const encoder = spawn('ffmpeg', [...settings.split(/\s+/), ...EXACT, file], {
    stdio: ['pipe', 'inherit', 'inherit'],
  })
  const closed = once(encoder, 'close')
  for (const take of takes) {
    const frames = new Map()
    for (let ms = take.fromMs; ms < take.toMs; ms += FRAME_MS) {
      const moment = momentAt(take, ms, sound)
      const key = JSON.stringify(moment)
      if (!frames.has(key)) frames.set(key, asVideo(await frame(take, moment)))
      if (!encoder.stdin.write(frames.get(key))) await once(encoder.stdin, 'drain')
    }
  }
  encoder.stdin.end()
  if ((await closed)[0] !== 0) throw new Error('the film could not be encoded')
}

function needLength(file, ms) {
  const options = ['-v', 'error', '-show_entries', 'format=duration', '-of', 'csv=p=0', file]
  const found = Number(execFileSync('ffprobe', options)) * 1000
  if (!(Math.abs(found - ms) < 100))
    throw new Error(`${file} is ${found} ms long, but its timings need ${ms}`)
}

/**
 * Writes the film in the one form that its player needs: `{ picture, sound }` apart, `{ whole }` in one
 * file, or `{ stream }` as a playlist with its pieces in one file beside it. Tells the film's version.
 */
export async function storeFilm({ takes }, { picture, sound: soundAlone, whole, stream }) {
  const sound = soundOf(takes)
  const script = takes.map((take) => ({ ...take, sound: take.sound?.split('/').at(-1) }))
  const recipe = [DRAWING, source('story/film.mjs'), script]
  const video = await cached(recipe, 'mp4', (draft) => encode(takes, sound, draft))
  const track = await cached([recipe, Boolean(stream)], 's16', (draft) =>
    writeFileSync(draft, sound.subarray(stream ? inSamples((LEAD_IN * 1000) / FILM_RATE) : 0)),
  )
  const inputs = ['-i', video, '-f', 's16le', '-ar', String(RATE), '-ac', '1', '-i', track]
  const codecs = `-c:v copy -c:a aac -ar ${FILM_RATE} -b:a 32k`.split(' ')
  const written = []
  const put = (path, ...options) => {
    mkdirSync(dirname(MEDIA + path), { recursive: true })
    remove(MEDIA + path)
    ffmpeg(...inputs, ...codecs, ...EXACT, ...options, MEDIA + path)
    needLength(MEDIA + path, takes.at(-1).toMs)
    written.push(readFileSync(MEDIA + path, 'base64'))
  }
  const quickStart = ['-movflags', '+faststart']
  if (picture) put(picture, '-an', ...quickStart)
  if (soundAlone) put(soundAlone, '-vn', ...quickStart)
  if (whole) put(whole, ...quickStart)
  if (stream) {
    const pieces = '-f hls -hls_time 4 -hls_playlist_type vod -hls_segment_type fmp4 -hls_flags single_file'
    put(stream, '-bsf:a', `setts=ts=TS+${LEAD_IN}`, ...pieces.split(' '))
  }
  return hash(written).slice(0, 8)
}
