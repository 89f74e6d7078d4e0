import * as files from 'expo-file-system'
import { createElement, createRef } from 'react'
import { Platform, View, type ViewInstance } from 'react-native'
import { playToEnd } from '@/core/audio/playToEnd'
import { SUPABASE_URL } from '@/core/runtimeConfig'
import { travelBack, travelTo } from '@/core/testTimeZone'
import { wait } from '@/core/wait'
import { createAudioPlayer } from '@/platform/audio'
import { microphone, readRecording } from '@/platform/audioRecording'
import { device } from '@/platform/device'
import { confirmDialog } from '@/platform/dialog'
import { openFileCache } from '@/platform/fileCache'
import { createFilm } from '@/platform/film'
import { keySound } from '@/platform/keySound'
import { notifications } from '@/platform/notifications'
import { captureView, share } from '@/platform/share'
import { speechRecognizer } from '@/platform/speechRecognition'
import type { SpeechEvent, SpeechRecognizer } from '@/platform/speechRecognition/types'
import { AssessmentRunner } from '@/speech/services/assessmentRunner'
import { createRecognizerDesk, type RunEvent } from '@/speech/services/recognizerDesk'
import { render } from './harness/render'
import { find } from './harness/screen'
import { heard } from './native/audio'
import { phoneCall, pullOutEarphones } from './native/audioOutput'
import { answerDialog, dialogs, leaveDialog } from './native/dialogs'
import { disk } from './native/files'
import * as keyValueStore from './native/keyValueStore'
import { leaveApp, returnToApp } from './native/lifecycle'
import { connection } from './native/network'
import { tapNotification } from './native/notifications'
import { Playback } from './native/playback'
import * as recognizer from './native/recognizer'
import { offered, owner as sheetOwner } from './native/sheets'
import * as signInSheets from './native/signIn'

const media = `${SUPABASE_URL}/storage/v1/object/public`
const RECORDING = `${media}/word-media/words/an-nyeong-ha-se-yo_hello/audio.mp3`
const FILM = `${media}/video-simulations/do-min-life-1/main.mp4`
const MISSING = `${media}/word-media/missing.mp3`
const { service } = recognizer
const request = { lang: 'ko-KR', continuous: true, isShortAnswer: false, persist: true }

// Here nobody tries a second time.
service.hasKorean = true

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
    connection.breaksOff = true
    await expect(cache.download(RECORDING, 'a.mp3')).rejects.toThrow()
    connection.breaksOff = false
    const request = new AbortController()
    const givenUp = cache.download(RECORDING, 'a.mp3', request.signal)
    request.abort()
    await expect(givenUp).rejects.toThrow()
    expect(await cache.list()).toEqual([{ key: 'a.mp3', size: 8 }])
  })

  test('leaves nothing behind on a phone that is full', async () => {
    const cache = openFileCache('full')
    await cache.write('a.mp3', new Uint8Array(8))
    disk.isFull = true
    await expect(cache.write('a.mp3', new Uint8Array(9))).rejects.toThrow('No space')
    await expect(cache.download(RECORDING, 'b.mp3')).rejects.toThrow('No space')
    disk.isFull = false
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

  test('a sound is moved exactly', async () => {
    const player = createAudioPlayer(RECORDING)
    await eventually(() => expect(player.currentStatus.isLoaded).toBe(true))
    await player.seekTo(0.7)
    expect(player.currentStatus.currentTime).toBeCloseTo(0.7)
    player.release()
  })

  test('a sound that was stopped while the app was away stays silent', async () => {
    const player = createAudioPlayer(RECORDING)
    await player.play()
    await eventually(() => expect(player.currentStatus.currentTime).toBeGreaterThan(0))
    leaveApp()
    await wait(400)
    player.pause()
    returnToApp()
    await wait(100)
    expect(player.currentStatus.playing).toBe(false)
    player.release()
  })

  test.each(['before the app is left', 'just as it is', 'while it is away'])(
    'a sound that is due %s is heard to its end after the return, and waited for',
    async (moment) => {
      const player = createAudioPlayer()
      const onEnd = jest.fn()
      const play = () => void playToEnd({ player, source: RECORDING, loggerContext: 'test' }).then(onEnd)
      if (moment.startsWith('before')) {
        play()
        await eventually(() => expect(player.currentStatus.playing).toBe(true))
      }
      leaveApp()
      if (moment.startsWith('just')) play()
      await wait(400)
      if (moment.startsWith('while')) play()
      const beginnings = heard.length
      // Longer than anybody waits for a sound.
      for (let looks = 0; looks < 30; looks += 1) {
        expect([...Playback.alive].some(({ isHeard }) => isHeard)).toBe(false)
        await wait(100)
      }
      expect(onEnd).not.toHaveBeenCalled()
      returnToApp()
      await eventually(() => expect(onEnd).toHaveBeenCalled())
      expect(heard.length).toBeGreaterThan(beginnings)
      player.release()
    },
  )

  test.each<[string, () => void]>([
    ['a phone call', phoneCall.begin],
    ['earphones that are pulled out', pullOutEarphones],
  ])('nobody waits for ever for a sound that ends with %s', async (_, interrupt) => {
    const player = createAudioPlayer(RECORDING)
    await player.play()
    await eventually(() => expect(player.currentStatus.playing).toBe(true))
    interrupt()
    await eventually(() => expect(player.currentStatus.didJustFinish).toBe(true))
    await player.seekTo(0)
    await player.play()
    await eventually(() => expect(player.currentStatus.didJustFinish).toBe(true))
    // The library goes on with what it has paused.
    phoneCall.end()
    await wait(200)
    expect(player.currentStatus.playing).toBe(false)
    player.release()
  })

  test('a film with its own sound goes on when the last sound beside it is freed', async () => {
    const player = createAudioPlayer(RECORDING)
    await player.play()
    await eventually(() => expect(player.currentStatus.didJustFinish).toBe(true))
    const film = createFilm()
    await film.load(FILM)
    await film.play()
    player.release()
    await eventually(() => expect(film.state().currentTime).toBeGreaterThan(3))
    film.release()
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

  test('a film that is moved while it waits for data plays on from there', async () => {
    const film = createFilm()
    await film.load(FILM)
    await film.play()
    while (!film.state().isBuffering) await wait(1)
    await film.seek(5)
    await eventually(() => expect(film.state().currentTime).toBeGreaterThan(6))
    film.release()
  })

  test('a film whose speed is set stands still until it is played, and then keeps the speed', async () => {
    const film = createFilm()
    film.setRate(0.5)
    await film.load(FILM)
    film.setRate(2)
    await wait(100)
    expect(film.state()).toMatchObject({ currentTime: 0, isPlaying: false })
    await film.play()
    await eventually(() => expect(film.state().currentTime).toBeGreaterThan(1))
    film.pause()
    film.setRate(1)
    await wait(100)
    expect(film.state().isPlaying).toBe(false)
    film.release()
  })

  test('the time of a film and of a sound can be read with every frame, and runs on', async () => {
    const film = createFilm()
    await film.load(FILM)
    await film.play()
    const player = createAudioPlayer(RECORDING)
    let last = 0
    for (let frame = 0; frame < 60; frame += 1) {
      const { currentTime } = film.state()
      expect(currentTime).toBeGreaterThanOrEqual(last)
      expect(player.currentStatus.currentTime).toBe(0)
      last = currentTime
      await wait(16)
    }
    expect(last).toBeGreaterThan(2)
    film.pause()
    const { currentTime } = film.state()
    await wait(50)
    expect(film.state().currentTime).toBe(currentTime)
    await player.play()
    for (let frame = 0; frame < 20; frame += 1) {
      expect(player.currentStatus.playbackState).not.toBe('error')
      await wait(16)
    }
    film.release()
    player.release()
  })

  test('sounds that pause and end leave the output to a muted film and to the recogniser', async () => {
    const film = createFilm({ muted: true })
    await film.load(FILM)
    await film.play()
    const player = createAudioPlayer(RECORDING)
    await player.play()
    await eventually(() => expect(player.currentStatus.didJustFinish).toBe(true))
    await microphone.ask()
    await speechRecognizer.start({ ...request, contextualStrings: ['안녕'] })
    player.pause()
    await wait(200)
    expect(film.state().isPlaying).toBe(true)
    speechRecognizer.abort()
    film.release()
    player.release()
  })
})

test('the recogniser tells what it heard, and its recording can be read', async () => {
  service.isReliable = true
  const events: SpeechEvent[] = []
  const stopListening = speechRecognizer.on((event) => events.push(event))
  expect(await microphone.ask()).toMatchObject({ status: 'granted' })
  await speechRecognizer.start({ ...request, contextualStrings: ['안녕'] })
  speechRecognizer.stop()
  await eventually(() => expect(events.at(-1)).toEqual({ type: 'end' }))
  stopListening()
  expect(events).toContainEqual({ type: 'result', transcript: '안녕', isFinal: true })
  const { uri } = events.find((event) => event.type === 'audioend')!
  expect((await readRecording(uri!))?.length).toBeGreaterThan(44)
})

test('Korean is recognised on a phone whose own language is not', () => {
  process.env.PHONE_LANGUAGE = 'mn-MN'
  expect(speechRecognizer.isAvailable()).toBe(true)
  delete process.env.PHONE_LANGUAGE
})

test('a phone in Iceland is there, where a browser only hides', () => {
  travelTo('Atlantic/Reykjavik')
  expect(device.timeZone()).toBe('Atlantic/Reykjavik')
  travelBack()
})

test('recordings don’t pile up', async () => {
  for (let attempts = 0; attempts < 40; attempts += 1) {
    await speechRecognizer.start({ ...request, contextualStrings: ['안녕'] })
    speechRecognizer.abort()
    await wait(20)
  }
  const list = (folder: files.Directory): string[] =>
    folder.list().flatMap((entry) => (entry instanceof files.Directory ? list(entry) : entry.uri))
  const kept = list(new files.Directory(files.Paths.cache)).filter((uri) => uri.includes('recording_'))
  expect(kept.length).toBeGreaterThan(0)
  expect(kept.length).toBeLessThan(35)
})

describe('an attempt', () => {
  let desk: ReturnType<typeof createRecognizerDesk>
  beforeAll(() => {
    desk = createRecognizerDesk(speechRecognizer, async () => () => {})
  })
  const attempt = async () => {
    const events: RunEvent[] = []
    const run = desk.open({ ...request, contextualStrings: ['안녕'] }, (event) => events.push(event))
    await eventually(() => expect(events).toContainEqual({ type: 'start' }))
    run.stop()
    await run.over
    return events
  }
  const words = { type: 'result', transcript: '안녕', isFinal: true }
  const recording = { type: 'audioend', uri: expect.stringContaining('.wav') }

  test('gets its last words and its recording over a slow network', async () => {
    service.lastWordsMs = 3000
    const slow = await attempt()
    expect(slow).toContainEqual(words)
    expect(slow).toContainEqual(recording)
    // They never come: the attempt ends all the same.
    service.lastWordsMs = 60_000
    expect(await attempt()).toContainEqual(recording)
    service.lastWordsMs = 30
  })
})

if (Platform.OS === 'android')
  describe('a recogniser that', () => {
    type State = Partial<typeof service>
    const usual = { ...service, isReliable: true }
    const version = Platform.Version

    const takePhone = (state: State) => {
      keyValueStore.removeFiles()
      Object.assign(service, usual, state)
    }
    /** The app's recogniser after its next start. */
    const start = () => {
      recognizer.endProcess()
      keyValueStore.endProcess()
      let part!: typeof import('@/platform/speechRecognition')
      jest.isolateModules(() => {
        jest.doMock('react-native-mmkv', () => keyValueStore)
        jest.doMock('expo-speech-recognition', () => recognizer)
        jest.doMock('expo-file-system', () => files)
        Object.defineProperty(require('react-native').Platform, 'Version', { value: version })
        part = require('@/platform/speechRecognition')
      })
      return part.speechRecognizer
    }
    const isHeard = async (by: SpeechRecognizer) => {
      const told: string[] = []
      const stopListening = by.on(({ type }) => told.push(type))
      await by.start({ ...request, contextualStrings: ['안녕'] })
      await eventually(() => expect(told).toContain('start'))
      by.stop()
      await eventually(() => expect(told).toContain('end'))
      stopListening()
      return told.includes('result')
    }

    const refusals: [what: string, state: State, isKnown: boolean][] = [
      ['never learns Korean', { hasKorean: false, canDownloadKorean: false }, true],
      ['has yet to download Korean', { hasKorean: false }, false],
      ['may not use the microphone itself', { mayListen: false }, true],
    ]

    test.each(refusals)(
      '%s gives way to another one, also after the next start',
      async (_, state, isKnown) => {
        takePhone(state)
        const phone = start()
        expect([await isHeard(phone), await isHeard(phone)]).toEqual([false, true])
        expect(await isHeard(start())).toBe(isKnown)
      },
    )

    test.each(refusals)('%s costs no attempt, and never seems to fail', async (_, state) => {
      takePhone(state)
      const desk = createRecognizerDesk(start(), async () => () => {})
      const runner = new AssessmentRunner({ desk, microphone, os: 'android', appState: 'active' })
      const errors = new Set<unknown>()
      runner.subscribe(() => errors.add(runner.getState().error))
      await runner.start('안녕')
      await eventually(() => expect(runner.getState().finalScore).toBe(100))
      expect([...errors]).toEqual([null])
    })

    test('hears nothing beside a recording gets none, also after the next start', async () => {
      takePhone({ isDeafenedByRecording: true })
      const phone = start()
      const heard: boolean[] = []
      while (heard.length < 6) heard.push(await isHeard(phone))
      expect(heard).toEqual([false, true, false, true, true, true])
      expect(await isHeard(start())).toBe(true)
    })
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

test('a dialog that is left without a button answers as "cancel"', async () => {
  const buttons = [
    { key: 'stay', label: 'Stay', style: 'cancel' },
    { key: 'go', label: 'Go' },
  ] as const
  const answer = confirmDialog({ title: 'Leave?', buttons })
  expect(leaveDialog() || answerDialog('Stay')).toBe(true)
  expect(await answer).toBe('stay')
  const insisting = confirmDialog({ title: 'No way on' })
  expect(leaveDialog()).toBe(false)
  answerDialog('OK')
  expect(await insisting).toBe('ok')
})

test('a card is sent with its picture, and a sheet that is closed says so', async () => {
  const card = createRef<ViewInstance>()
  render(createElement(View, { ref: card, testID: 'card' }))
  await find('card')
  const imageUri = await captureView(card)
  expect(await share({ text: 'Ten days', imageUri })).toBe('shared')
  const picture = Platform.OS === 'ios' ? { message: 'Ten days', url: imageUri } : { url: imageUri }
  expect(offered.shares).toMatchObject([picture])
  sheetOwner.shares = false
  expect(await share({ text: 'Ten days' })).toBe(Platform.OS === 'ios' ? 'dismissed' : 'shared')
})

describe('test accounts', () => {
  afterEach(() => void Object.assign(globalThis, { __DEV__: true }))

  function signInsOf(isDevelopment: boolean, backend: string) {
    Object.assign(globalThis, { __DEV__: isDevelopment })
    let signIns!: (() => Promise<{ idToken: string | null }>)[]
    const reactNative = require('react-native')
    jest.isolateModules(() => {
      jest.doMock('react-native', () => reactNative)
      jest.doMock('./native/signIn', () => signInSheets)
      jest.doMock('@/core/runtimeConfig', () => ({ SUPABASE_URL: backend }))
      jest.doMock('@/core/buildEnv', () => ({
        buildEnv: { googleWebClientId: 'web', googleIosClientId: '' },
      }))
      const { googleSignIn } = require('@/platform/googleSignIn')
      googleSignIn.configure()
      signIns = [googleSignIn.signIn, require('@/platform/appleSignIn').appleSignIn.signIn]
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

  test('whoever closes the sheet of a provider has cancelled', async () => {
    signInSheets.accountSheet.answer = 'cancel'
    const [google, apple] = signInsOf(false, SUPABASE_URL)
    await expect(google!()).rejects.toMatchObject({ problem: 'cancelled' })
    await expect(apple!()).rejects.toMatchObject({ code: 'ERR_REQUEST_CANCELED' })
  })
})
