/** Puts every picture on one sheet to look through. `npm run sheet` */
import { readdir } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import sharp from 'sharp'

const root = fileURLToPath(new URL('../', import.meta.url))
const CELL = 150
const COLUMNS = 18

const find = async (folder) =>
  (await readdir(root + folder, { recursive: true }))
    .filter((file) => /\.(png|webp)$/.test(file))
    .sort()
    .map((file) => `${folder}/${file}`)

const groups = [
  (await find('assets')).filter((file) => !file.includes('/reactions/')),
  await find('assets/images/reactions'),
  await find('supabase/seed/media/word-media/words'),
]
const tiles = []
let row = 0
for (const files of groups) {
  for (const [index, file] of files.entries()) {
    tiles.push({
      input: await sharp(root + file)
        .resize(CELL - 8, CELL - 8, { fit: 'contain', background: '#dfe4ec' })
        .flatten({ background: '#dfe4ec' })
        .toBuffer(),
      left: (index % COLUMNS) * CELL + 4,
      top: (row + Math.floor(index / COLUMNS)) * CELL + 4,
    })
  }
  row += Math.ceil(files.length / COLUMNS)
}
await sharp({ create: { width: COLUMNS * CELL, height: row * CELL, channels: 3, background: '#ffffff' } })
  .composite(tiles)
  .jpeg({ quality: 82 })
  .toFile(fileURLToPath(new URL('./contact-sheet.jpg', import.meta.url)))
console.log(`${tiles.length} pictures`)
