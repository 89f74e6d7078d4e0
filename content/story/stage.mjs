/** A frame is a place with drawings laid over it. Each drawing is made once and kept in the cache. */
import { readdirSync } from 'node:fs'
import sharp from 'sharp'
import { actor, thing } from '../draw/acting.mjs'
import { place } from '../draw/ink.mjs'
import { PLACES } from '../draw/places.mjs'
import { png } from '../draw/render.mjs'
import { dot } from '../draw/scenes.mjs'
import { CONTENT, cached, hash, MEDIA, source, write } from './files.mjs'

sharp.concurrency(1)

export const WIDTH = 720
export const HEIGHT = 1280
/** Pixels for one unit of a place. */
const UNIT = WIDTH / 1080
/** Where every mouth is: above captions and replies on the smallest phone. */
const MOUTH = 0.35 * HEIGHT
const MOUTH_IN_FIGURE = 565

/** Changes whenever something would be drawn differently. */
export const DRAWING = hash(
  readdirSync(`${CONTENT}draw`).map((file) => source(`draw/${file}`)),
  source('story/stage.mjs'),
)

const pixels = new Map()
/** The pixels of a drawing in a `form`, without their empty margin. */
async function drawn(drawing, form, draw) {
  // Ids inside a drawing are counted anew each time.
  const recipe = [drawing.replace(/i\d+/g, ''), form, String(draw)]
  const file = await cached(recipe, 'png', async (draft) => write(draft, await draw()))
  if (!pixels.has(file)) {
    if (pixels.size >= 80) pixels.delete(pixels.keys().next().value)
    const trimmed = sharp(file).ensureAlpha().trim({ background: '#0000', threshold: 0 })
    pixels.set(file, await trimmed.raw().toBuffer({ resolveWithObject: true }))
  }
  return pixels.get(file)
}
const at = ({ data, info }, x, y) => ({
  data,
  info,
  x: Math.round(x) - info.trimOffsetLeft,
  y: Math.round(y) - info.trimOffsetTop,
})

/** The nearer the camera, the softer the place. */
async function drawPlace(drawing, isNear) {
  const whole = await png(drawing, 1080, 1920, isNear ? WIDTH * 1.25 : WIDTH)
  const cut = { left: isNear ? WIDTH / 8 : 0, top: isNear ? 260 : 0, width: WIDTH, height: HEIGHT }
  return sharp(whole)
    .extract(cut)
    .blur(isNear ? 9 : 2)
    .png()
    .toBuffer()
}

/**
 * What is seen at one moment. `take` has the view and the speaker's pose; `talk` and `blinks` are the
 * speaker's face, `drop` lowers the speaker and `lower` everything, in pixels.
 */
async function layersOf({ view, who, mood, gesture, held }, { talk, blinks, drop = 0, lower = 0 }) {
  const isNear = Boolean(view.isClose || view.show)
  const ground = PLACES[view.place]()
  const layers = [await drawn(ground, [isNear, String(drawPlace)], () => drawPlace(ground, isNear))]
  if (view.show) {
    const drawing = dot(500, 500, 400, '#fff', 'opacity=".7"') + thing(view.show, 500, 500, 560)
    const picture = await drawn(drawing, [], () => png(drawing, 1000, 1000, 640))
    return [...layers, at(picture, 40, 110 + drop + lower)]
  }
  const isPair = view.cast.length === 2
  const scale = UNIT * (isPair ? 0.62 : view.isClose ? 1.2 : 0.9)
  // The speaker stands in front.
  for (const one of view.cast.toSorted((a, b) => (a === who) - (b === who))) {
    const kept = view.hands?.[one] && { gesture: 'keep', held: view.hands[one] }
    const pose = one === who ? { who, mood, gesture, held, talk, blinks } : { who: one, ...kept }
    const width = 2 * Math.round(550 * scale)
    // Of two people, each gestures towards the other.
    const isMirrored = view.cast.indexOf(one) === 1
    const middle = WIDTH * (isPair ? (isMirrored ? 0.71 : 0.29) : 0.5)
    const top = MOUTH - (MOUTH_IN_FIGURE + 50) * scale + lower + (one === who ? drop : 0)
    for (const [drawing, height] of actor(pose)) {
      const picture = await drawn(drawing, [width, height, isMirrored], async () =>
        sharp(await png(place(50, 50, 1, drawing), 1100, height, width))
          .flop(isMirrored)
          .toBuffer(),
      )
      layers.push(at(picture, middle - width / 2, top))
    }
  }
  return layers
}

/** One frame, four bytes a pixel. */
export async function frame(take, moment = {}) {
  const [ground, ...layers] = await layersOf(take, moment)
  const out = Buffer.from(ground.data)
  for (const { data, info, x, y } of layers) {
    for (let row = Math.max(0, y); row < Math.min(HEIGHT, y + info.height); row++) {
      for (let column = Math.max(0, x); column < Math.min(WIDTH, x + info.width); column++) {
        const from = ((row - y) * info.width + column - x) * 4
        const cover = data[from + 3]
        if (cover === 0) continue
        const to = (row * WIDTH + column) * 4
        for (let colour = 0; colour < 3; colour++)
          out[to + colour] += ((data[from + colour] - out[to + colour]) * (cover + 1)) >> 8
      }
    }
  }
  return out
}

/** A take as a picture in storage. No captions lie over it, and cards show its middle, so the face moves there. */
export async function storeStill(path, take, { lower = 130 } = {}) {
  const raw = { width: WIDTH, height: HEIGHT, channels: 4 }
  const picture = sharp(await frame(take, { lower }), { raw }).jpeg({ quality: 60, mozjpeg: true })
  write(MEDIA + path, await picture.toBuffer())
  return path
}
