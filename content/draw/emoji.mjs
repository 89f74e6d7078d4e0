import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { INK, LINE, newId } from './ink.mjs'

const set = JSON.parse(
  readFileSync(fileURLToPath(import.meta.resolve('@iconify-json/noto/icons.json')), 'utf8'),
)

/** One picture of the emoji set, `size` wide around `x`, `y`, with the cast's line round it. */
export function emoji(name, x = 500, y = 500, size = 640, turn = 0) {
  const found = set.icons[name] ?? set.icons[set.aliases[name]?.parent]
  if (!found) throw new Error(`No picture is called ${name}`)
  const own = newId()
  // Ids inside the set repeat from picture to picture.
  const body = found.body.replace(/\bid="([^"]+)"/g, `id="${own}$1"`).replace(/(url\(#|href="#)/g, `$1${own}`)
  const scale = size / 128
  const line = (LINE * 1.16) / scale
  return `<filter id="${own}" x="-15%" y="-15%" width="130%" height="130%"><feMorphology in="SourceAlpha" operator="dilate" radius="${line}"/><feGaussianBlur stdDeviation="${line * 0.12}"/><feComponentTransfer result="form"><feFuncA type="linear" slope="4" intercept="-1"/></feComponentTransfer><feFlood flood-color="${INK}"/><feComposite in2="form" operator="in" result="line"/><feMerge><feMergeNode in="line"/><feMergeNode in="SourceGraphic"/></feMerge></filter>
    <g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale}) translate(-64 -64)"><g filter="url(#${own})">${body}</g></g>`
}
