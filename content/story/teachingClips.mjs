/** Cuts the teaching film of a scene into clips. Frames are copied, so nothing is encoded twice. */
import { readFileSync } from 'node:fs'
import { MEDIA, write } from './files.mjs'

const FOLDERS = new Set(['moov', 'trak', 'edts', 'mdia', 'minf', 'stbl'])

function boxesIn(body) {
  const boxes = []
  for (let at = 0; at < body.length; at += body.readUInt32BE(at)) {
    const inside = body.subarray(at + 8, at + body.readUInt32BE(at))
    boxes.push([body.toString('latin1', at + 4, at + 8), inside])
  }
  return boxes
}
function bytes(...numbers) {
  const out = Buffer.alloc(4 * numbers.length)
  for (const [place, value] of numbers.entries()) out.writeUInt32BE(value, 4 * place)
  return out
}
const box = (type, body) => Buffer.concat([bytes(body.length + 8), Buffer.from(type), body])
const numbersIn = (body) =>
  Array.from({ length: body.length / 4 }, (_, place) => body.readUInt32BE(4 * place))
const sum = (sizes) => sizes.reduce((all, size) => all + size, 0)

/**
 * Writes a stretch of a film, or of its sound, as a file of its own: from the last key frame before `from` to
 * `to`. Tells where it begins. It reads what `storeFilm` writes: one track, whose frames have one length and lie
 * in one piece.
 */
function cut(source, from, to, target) {
  const file = readFileSync(MEDIA + source)
  const found = {}
  const look = (body) => {
    for (const [type, inside] of boxesIn(body)) {
      if (FOLDERS.has(type)) look(inside)
      else found[type] = inside
    }
  }
  look(file)
  const rate = found.mdhd.readUInt32BE(12)
  const length = found.stts.readUInt32BE(12)
  /** A sound has a frame before its start, which its decoder needs. */
  const lead = found.elst.readUInt32BE(12)
  const sizes = numbersIn(found.stsz).slice(3)
  const keys = found.stss && numbersIn(found.stss).slice(2)

  const wanted = Math.round(from * rate)
  const start = keys ? length * (keys.findLast((key) => (key - 1) * length <= wanted) - 1) : wanted
  const first = Math.floor(start / length)
  const kept = sizes.slice(first, Math.ceil((to * rate + lead) / length))
  const dataAt = sum(sizes.slice(0, first))
  const ms = Math.round((to - start / rate) * 1000)
  const changed = (type, ...changes) => {
    const body = Buffer.from(found[type])
    for (const [at, value] of changes) body.writeUInt32BE(value, at)
    return body
  }
  const tables = {
    mvhd: changed('mvhd', [16, ms]),
    tkhd: changed('tkhd', [20, ms]),
    elst: changed('elst', [8, ms], [12, lead + start - first * length]),
    mdhd: changed('mdhd', [16, kept.length * length]),
    stts: bytes(0, 1, kept.length, length),
    stsc: bytes(0, 1, 1, kept.length, 1),
    stsz: bytes(0, 0, kept.length, ...kept),
  }
  if (found.sbgp) tables.sbgp = changed('sbgp', [12, kept.length])
  if (keys) {
    const own = keys.map((key) => key - first).filter((key) => key > 0 && key <= kept.length)
    tables.stss = bytes(0, own.length, ...own)
  }
  const rewrite = (body) =>
    Buffer.concat(
      boxesIn(body).map(([type, inside]) =>
        box(type, FOLDERS.has(type) ? rewrite(inside) : (tables[type] ?? inside)),
      ),
    )
  const head = (offset) => {
    tables.stco = bytes(0, 1, offset)
    return Buffer.concat([box('ftyp', found.ftyp), rewrite(box('moov', boxesIn(file)[1][1]))])
  }
  const data = box('mdat', found.mdat.subarray(dataAt, dataAt + sum(kept)))
  write(MEDIA + target, Buffer.concat([head(head(0).length + 8), data]))
  return start / rate
}

const BUCKET = 'video-simulations'
/** After a line the film stands still for longer than this. */
const TAIL = 0.3

/** Lays what a scene of a course teaches on clips of their own, `counts` lines on each. */
export function cutTeachingClips(courseId, sceneId, counts, group) {
  const { segments, videoFilename, audioFilename } = group
  const cutInto = (path, source, from, to) =>
    cut(`${BUCKET}/${courseId}/${source}`, from, to, `${BUCKET}/${path}`)
  const sourceClips = []
  const own = counts.flatMap((count, place) => {
    const from = sum(counts.slice(0, place))
    const lines = segments.slice(from, from + count)
    const clipId = `${courseId}/${sceneId}-teaching-${place + 1}`
    const clip = { clipId, storagePath: `${clipId}.mp4`, audioStoragePath: `${clipId}.m4a` }
    const end = lines.at(-1).endTime + TAIL
    const start = cutInto(clip.storagePath, videoFilename, lines[0].startTime, end)
    cutInto(clip.audioStoragePath, audioFilename, start, end)
    sourceClips.push(clip)
    // A clip's clock begins with its first line.
    return lines.map((line, index) => ({
      ...line,
      ...(index === 0 && { startTime: start }),
      videoFileId: clipId,
    }))
  })
  return { ...group, segments: own, sourceClips }
}
