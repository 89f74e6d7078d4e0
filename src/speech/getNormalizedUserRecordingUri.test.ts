import { encodeWav } from '@/platform/audioRecording/encodeWav'
import { recordings } from '@/platform/audioRecording/fake'
import { files } from '@/platform/fileCache/fake'
import { getNormalizedUserRecordingUri } from './getNormalizedUserRecordingUri'
import { normalizeWavInt16PcmBytes } from './model/normalizeWav'

jest.mock('@/platform/audioRecording', () => require('@/platform/audioRecording/fake'))
jest.mock('@/platform/fileCache', () => require('@/platform/fileCache/fake'))

const HEADER = 44
const wav = (...samples: number[]) => {
  const bytes = encodeWav([new Float32Array(samples.length)], 16_000)
  samples.forEach(
    (sample, index) => void new DataView(bytes.buffer).setInt16(HEADER + index * 2, sample, true),
  )
  return bytes
}
const samplesOf = (bytes: Uint8Array | null) =>
  bytes &&
  Array.from({ length: (bytes.length - HEADER) / 2 }, (_, index) =>
    new DataView(bytes.buffer).getInt16(HEADER + index * 2, true),
  )
const change = (bytes: Uint8Array, at: number, value: number) => {
  bytes[at] = value
  return bytes
}

test.each([
  ['a quiet one becomes twenty times louder', wav(1000, -10), [20_000, -200]],
  ['others reach the top', wav(16_367, -8), [32_734, -16]],
  ['a loud one stays', wav(-32_768, 5), null],
  ['silence stays', wav(0, 0), null],
  ['eight bits are left alone', change(wav(1000), 34, 8), null],
  ['so are other files', change(wav(1000), 0, 0), null],
])('%s', (_, bytes, expected) => {
  expect(samplesOf(normalizeWavInt16PcmBytes(bytes))).toEqual(expected)
})

test('a recording has one louder copy; without one it plays itself', async () => {
  recordings.set('file:///quiet.wav', wav(1000))
  const copy = await getNormalizedUserRecordingUri('file:///quiet.wav')
  expect(copy).toMatch(/user-recording-[0-9a-f]+\.wav$/)
  recordings.clear()
  expect(await getNormalizedUserRecordingUri('file:///quiet.wav')).toBe(copy)
  files.clear()
  expect(await getNormalizedUserRecordingUri('file:///quiet.wav')).toBe('file:///quiet.wav')

  // Its header promises more than there is.
  recordings.set('file:///torn.wav', change(wav(1000), 41, 9))
  expect(await getNormalizedUserRecordingUri('file:///torn.wav')).toBe('file:///torn.wav')
})
