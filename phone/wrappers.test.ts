import { SUPABASE_URL } from '@/core/runtimeConfig'
import { wait } from '@/core/wait'
import { createAudioPlayer } from '@/platform/audio'
import { readRecording } from '@/platform/audioRecording'
import { openFileCache } from '@/platform/fileCache'
import { createFilm } from '@/platform/film'
import { keySound } from '@/platform/keySound'
import { notifications } from '@/platform/notifications'
import { speechRecognizer } from '@/platform/speechRecognition'
import type { SpeechEvent } from '@/platform/speechRecognition/types'
import { answerDialog, dialogs } from './native/dialogs'
import { tapNotification } from './native/notifications'
import { Playback } from './native/playback'

const media = `${SUPABASE_URL}/storage/v1/object/public`
const RECORDING = `${media}/word-media/words/an-nyeong-ha-se-yo_hello/audio.mp3`
const FILM = `${media}/video-simulations/do-min-life-1/main.mp4`
const MISSING = `${media}/word-media/missing.mp3`

async function eventually(check: () => void) {
  for (let tries = 1; ; tries += 1) {
    try {
      return check()
    } catch (error) {
      if (tries === 1000) throw error
      await wait(20)
    }
  }
}

describe('the file cache', () => {
  test('has a file as soon as it is written or downloaded', async () => {
    const cache = openFileCache('kept')
    await cache.write('a.wav', new Uint8Array(8))
    expect(await cache.info('a.wav')).toEqual({ exists: true, size: 8 })
    await cache.download(RECORDING, 'b.mp3')
    expect((await cache.list()).map(({ key }) => key)).toEqual(['a.wav', 'b.mp3'])
  })

  test('keeps the old file when a download fails', async () => {
    const cache = openFileCache('failing')
    await cache.write('a.mp3', new Uint8Array(8))
    await expect(cache.download(MISSING, 'a.mp3')).rejects.toThrow()
    expect(await cache.list()).toEqual([{ key: 'a.mp3', size: 8 }])
  })
})

describe('players', () => {
  afterEach(() => expect(Playback.alive.size).toBe(0))

  test('a sound holds its end until it is moved, and then stays silent', async () => {
    const player = createAudioPlayer(RECORDING)
    await player.play()
    await eventually(() =>
      expect(player.currentStatus).toMatchObject({ didJustFinish: true, playing: false }),
    )
    await player.seekTo(0)
    expect(player.currentStatus).toMatchObject({ didJustFinish: false, playing: false })
    player.release()
  })

  test('a sound that fails to load says so, until it gets another source', async () => {
    const player = createAudioPlayer(MISSING)
    await eventually(() => expect(player.currentStatus.playbackState).toBe('error'))
    player.replace(RECORDING)
    await eventually(() => expect(player.currentStatus.isLoaded).toBe(true))
    expect(player.currentStatus.playbackState).not.toBe('error')
    player.release()
  })

  test("the keys' sounds are freed with the last keyboard", () => {
    const [closeOne, closeOther] = [keySound.open(), keySound.open()]
    closeOne()
    expect(Playback.alive.size).toBeGreaterThan(0)
    closeOther()
  })

  test('a film starts where it is told to, and stays still after its end', async () => {
    const film = createFilm()
    await expect(film.load(MISSING)).rejects.toThrow()
    expect(await film.load(FILM, { startAt: 12 })).toBe('loaded')
    expect(film.state()).toMatchObject({ currentTime: 12, isPlaying: false })
    const loaded = film.load(FILM, { startAt: 12 })
    while (!film.state().isSeeking) await wait(1)
    await film.seek(20)
    expect(await loaded).toBe('loaded')
    expect(film.state()).toMatchObject({ currentTime: 20 })
    await film.seek(film.state().duration - 0.5)
    await film.play()
    await eventually(() => expect(film.state().hasEnded).toBe(true))
    await film.seek(3)
    expect(film.state()).toMatchObject({ currentTime: 3, isPlaying: false })
    film.release()
  })
})

test('the recogniser tells what it heard, and its recording can be read', async () => {
  const events: SpeechEvent[] = []
  const stopListening = speechRecognizer.on((event) => events.push(event))
  const request = { lang: 'ko-KR', continuous: true, isShortAnswer: false, persist: true }
  await speechRecognizer.start({ ...request, contextualStrings: ['안녕'] })
  speechRecognizer.stop()
  await eventually(() => expect(events.at(-1)).toEqual({ type: 'end' }))
  stopListening()
  expect(events).toContainEqual({ type: 'result', transcript: '안녕', isFinal: true })
  const { uri } = events.find((event) => event.type === 'audioend')!
  expect((await readRecording(uri!))?.length).toBeGreaterThan(44)
})

test('the library takes every kind of reminder, and a tap is told with its data', async () => {
  const content = { title: 'Title', body: 'Body', data: { type: 'chat_reminder' }, priority: 'high' } as const
  await notifications.schedule('weekly', content, { type: 'weekly', weekday: 1, hour: 20, minute: 0 })
  await notifications.schedule('soon', content, { type: 'interval', seconds: 60 })
  await notifications.schedule('then', content, { type: 'date', at: Date.now() + 60_000 })
  await notifications.cancel('soon')
  expect(await notifications.list()).toEqual(['weekly', 'then'])

  const onTapped = jest.fn()
  notifications.onTapped(onTapped)
  tapNotification('then', content.data)
  expect(onTapped).toHaveBeenCalledWith(expect.objectContaining({ id: 'then', data: content.data }))
})

describe('test accounts', () => {
  afterEach(() => void Object.assign(globalThis, { __DEV__: true }))

  function signInsOf(isDevelopment: boolean, backend: string) {
    Object.assign(globalThis, { __DEV__: isDevelopment })
    let signIns!: (() => Promise<{ idToken: string | null }>)[]
    const reactNative = require('react-native')
    jest.isolateModules(() => {
      jest.doMock('react-native', () => reactNative)
      jest.doMock('@/core/runtimeConfig', () => ({ SUPABASE_URL: backend }))
      signIns = [
        require('@/platform/googleSignIn').googleSignIn.signIn,
        require('@/platform/appleSignIn').appleSignIn.signIn,
      ]
    })
    return signIns
  }

  test('a development build on the local backend offers them', async () => {
    for (const signIn of signInsOf(true, SUPABASE_URL)) {
      const chosen = signIn()
      expect(answerDialog('Mina')).toBe(true)
      const [, claims] = (await chosen).idToken!.split('.')
      expect(JSON.parse(atob(claims!))).toMatchObject({ email: 'mina@test.example' })

      const cancelled = signIn()
      answerDialog('Cancel')
      await expect(cancelled).rejects.toThrow(/cancelled/i)
    }
  })

  test.each([
    ['a release', false, SUPABASE_URL],
    ['a development build on a hosted backend', true, 'https://backend.example'],
  ])('%s asks the providers', async (_, isDevelopment, backend) => {
    const answers = signInsOf(isDevelopment, backend).map((signIn) => signIn())
    expect(dialogs).toEqual([])
    expect(await Promise.all(answers)).toMatchObject([{ idToken: 'from-google' }, { idToken: 'from-apple' }])
  })
})
