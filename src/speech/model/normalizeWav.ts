const TARGET_PEAK = 32_734
const LARGEST_GAIN = 20
const SMALLEST_GAIN = 1.01
const INTEGER_PCM = 1

type Chunk = { offset: number; size: number }

const readFourCC = (bytes: Uint8Array, offset: number) =>
  String.fromCharCode(...[0, 1, 2, 3].map((at) => bytes[offset + at] ?? 0))

function findChunk(bytes: Uint8Array, id: string): Chunk | null {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  let position = 12
  while (position + 8 <= bytes.length) {
    const size = view.getUint32(position + 4, true)
    if (readFourCC(bytes, position) === id) return { offset: position + 8, size }
    position += 8 + size + (size % 2)
  }
  return null
}

/** A copy of a 16-bit recording at full volume; null when it is something else, silent, or loud enough. */
export function normalizeWavInt16PcmBytes(bytes: Uint8Array): Uint8Array | null {
  if (bytes.length < 44 || readFourCC(bytes, 0) !== 'RIFF' || readFourCC(bytes, 8) !== 'WAVE') return null
  const format = findChunk(bytes, 'fmt ')
  const data = findChunk(bytes, 'data')
  if (!format || !data || format.size < 16) return null
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  if (
    view.getUint16(format.offset, true) !== INTEGER_PCM ||
    view.getUint16(format.offset + 14, true) !== 16
  ) {
    return null
  }

  const end = data.offset + data.size - (data.size % 2)
  let peak = 0
  for (let at = data.offset; at < end; at += 2) peak = Math.max(peak, Math.abs(view.getInt16(at, true)))
  const gain = Math.min(TARGET_PEAK / peak, LARGEST_GAIN)
  if (peak === 0 || gain <= SMALLEST_GAIN) return null

  const louder = bytes.slice()
  const target = new DataView(louder.buffer)
  for (let at = data.offset; at < end; at += 2) {
    const sample = Math.round(view.getInt16(at, true) * gain)
    target.setInt16(at, Math.max(-32_768, Math.min(32_767, sample)), true)
  }
  return louder
}
