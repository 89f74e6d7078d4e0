import { downloads, files, remote } from '@/platform/fileCache/fake'
import { lessonAudioFiles } from './lessonAudioFiles'

jest.mock('@/platform/fileCache', () => require('@/platform/fileCache/fake'))

const bytes = (size: number) => new Uint8Array(size)

beforeEach(() => {
  files.clear()
  remote.clear()
  downloads.length = 0
})

it('loads a recording once, whoever asks', async () => {
  remote.set('/a', bytes(2000))
  const asked = [lessonAudioFiles.fetch('a.mp3', '/a'), lessonAudioFiles.fetch('a.mp3', '/a')]
  expect(await Promise.all(asked)).toEqual(['file://a.mp3', 'file://a.mp3'])
  await lessonAudioFiles.fetch('a.mp3', '/a')
  expect(downloads).toEqual(['/a'])
})

it('replaces a torn file and never hands one out', async () => {
  files.set('a.mp3', bytes(900))
  remote.set('/a', bytes(900))
  expect(await lessonAudioFiles.fetch('a.mp3', '/a')).toBeNull()
  expect(files.size).toBe(0)
  remote.set('/a', bytes(1024))
  expect(await lessonAudioFiles.fetch('a.mp3', '/a')).toBe('file://a.mp3')
})

it('finds what is here or on its way, and loads nothing for it', async () => {
  expect(await lessonAudioFiles.find('a.mp3')).toBeNull()
  expect(downloads).toEqual([])
  let arrive = (_: Uint8Array) => {}
  remote.set('/a', new Promise((resolve) => (arrive = resolve)))
  const asked = [lessonAudioFiles.fetch('a.mp3', '/a'), lessonAudioFiles.find('a.mp3')]
  arrive(bytes(2000))
  expect(await Promise.all(asked)).toEqual(['file://a.mp3', 'file://a.mp3'])
  expect(await lessonAudioFiles.find('a.mp3')).toBe('file://a.mp3')
})

it('makes room by deleting the oldest files', async () => {
  for (const name of ['old', 'middle', 'new']) files.set(name, bytes(1000))
  await lessonAudioFiles.prune(2000)
  expect([...files.keys()]).toEqual(['middle', 'new'])
})
