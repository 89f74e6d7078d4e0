import {
  appendStorageAssetVersion,
  buildPublicStorageAssetUrl,
  getThumbnailUrl,
  resolvePublicStorageAssetUrl,
} from './storageAssetUrl'

const options = { publicBaseUrl: 'https://files.test/' }
const stored = 'https://abc.backend.test/storage/v1/object/public'

test.each([
  ['/word-media/words/a b/audio.mp3', 'https://files.test/word-media/words/a%20b/audio.mp3'],
  ['words/사과/image.png?x=1', 'https://files.test/audio-files/words/%EC%82%AC%EA%B3%BC/image.png?x=1'],
  ['other-bucket/file.png', 'https://files.test/audio-files/other-bucket/file.png'],
  ['already%20encoded.png', 'https://files.test/audio-files/already%20encoded.png'],
  ['50%.png', 'https://files.test/audio-files/50%25.png'],
  [`${stored}/call-assets/a/b.webp?t=5#part`, 'https://files.test/call-assets/a/b.webp?t=5'],
  ['https://elsewhere.test/a b.png', 'https://elsewhere.test/a b.png'],
  ['  ', null],
  [null, null],
])('%s is loaded from %s', (reference, expected) => {
  expect(resolvePublicStorageAssetUrl(reference, 'audio-files', options)).toBe(expected)
})

test.each([
  ['https://a.test/x', '2026-01-01T00:00:00Z', 'https://a.test/x?v=1767225600000'],
  ['https://a.test/x?a=1', 7, 'https://a.test/x?a=1&v=7'],
  ['https://a.test/x', 'first draft', 'https://a.test/x?v=first%20draft'],
  ['https://a.test/x', null, 'https://a.test/x'],
])('%s with version %s', (url, version, expected) => {
  expect(appendStorageAssetVersion(url, version)).toBe(expected)
})

test('a version parameter can have another name', () => {
  const target = { bucket: 'video-simulations', path: '/s1/main.mp4', version: 3 }
  expect(buildPublicStorageAssetUrl(target, { ...options, versionParam: 't' })).toBe(
    'https://files.test/video-simulations/s1/main.mp4?t=3',
  )
})

test('thumbnails are asked for in their size, except from a local backend', () => {
  expect(getThumbnailUrl('https://elsewhere.test/a.png', 'iconSmall')).toBe(
    'https://elsewhere.test/a.png?width=168&height=168&resize=cover&quality=70',
  )
  const local = getThumbnailUrl('a.png')
  expect(local).toMatch(/\/storage\/v1\/object\/public\/video-simulations\/a\.png$/)
  expect(getThumbnailUrl('a.png', 'card')).toBe(local)
})
