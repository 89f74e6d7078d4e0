/** A frame of every line of a story's films, as they lie in storage: `npm run frames -- [id …]`. */
import sharp from 'sharp'
import { CONTENT, ffmpeg, write } from './story/files.mjs'
import { storedFilms } from './story/stored.mjs'

const [WIDTH, HEIGHT, COLUMNS] = [180, 320, 10]

function framesOf({ picture, lines }) {
  const times = lines.map(([word]) => `between(t,${word.start + 0.2},${word.start + 0.2499})`)
  const filter = `select='${times.join('+')}',scale=${WIDTH}:${HEIGHT}`
  const all = ffmpeg('-i', picture, '-vf', filter, ...'-vsync 0 -pix_fmt rgb24 -f rawvideo -'.split(' '))
  const size = WIDTH * HEIGHT * 3
  return Array.from({ length: all.length / size }, (_, index) =>
    all.subarray(index * size, (index + 1) * size),
  )
}

const films = storedFilms(process.argv.slice(2)).filter(({ picture }) => picture)
for (const id of new Set(films.map(({ story }) => story))) {
  const tiles = films
    .filter(({ story }) => story === id)
    .flatMap(framesOf)
    .map((input, index) => ({
      input,
      raw: { width: WIDTH, height: HEIGHT, channels: 3 },
      left: (index % COLUMNS) * WIDTH,
      top: Math.floor(index / COLUMNS) * HEIGHT,
    }))
  const size = { width: COLUMNS * WIDTH, height: Math.ceil(tiles.length / COLUMNS) * HEIGHT }
  const sheet = sharp({ create: { ...size, channels: 3, background: '#fff' } }).composite(tiles)
  write(`${CONTENT}out/${id}.jpg`, await sheet.jpeg().toBuffer())
  console.log(`out/${id}.jpg`)
}
