import type { SimulationBootData } from '@/courses/simulationRecords'
import { players } from '@/platform/audio/fake'
import { downloads, files, remote } from '@/platform/fileCache/fake'
import { type FakeFilm, films, media } from '@/platform/film/fake'
import { selectTrouble } from '../model/layoutGate'
import { startSimulation } from '../model/simulationRun'
import { bootOf, expressionOn, replies, rulesOf } from '../model/testFilms'
import { createSimulationRunner, type ScreenCommand, type SimulationRunner } from './simulationRunner'

jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))
jest.mock('@/platform/film', () => require('@/platform/film/fake'))
jest.mock('@/platform/fileCache', () => require('@/platform/fileCache/fake'))

const FILM = 'http://media/film.mp4'
const SOUND = 'http://media/film.m4a'
const STEP_MS = 5

/** How a sound's address behaves. */
let soundOf: (source: string) => 'plays' | 'hangs' | 'broken'
/** The stream still loads what comes later. */
let isFetching: boolean
/** From the request to play until the sound's time moves. */
let latencyMs: number
let runner: SimulationRunner
let reports: ScreenCommand[]
const playingFor = new Map<string, number>()

async function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += STEP_MS) {
    for (const film of films) film.advance(STEP_MS / 1000)
    for (const player of players) {
      const kind = soundOf(String(player.source))
      const { status } = player
      const since = status.playing ? (playingFor.get(player.id) ?? 0) + STEP_MS : 0
      playingFor.set(player.id, since)
      const moved = kind === 'plays' && since > latencyMs ? (status.playbackRate * STEP_MS) / 1000 : 0
      player.status = {
        ...status,
        duration: 600,
        isLoaded: kind === 'plays',
        isFetching,
        playbackState: kind === 'broken' ? 'error' : 'ready',
        currentTime: status.currentTime + moved,
      }
    }
    await jest.advanceTimersByTimeAsync(STEP_MS)
  }
}

function start(boot: SimulationBootData) {
  runner = createSimulationRunner(startSimulation(rulesOf(), boot), (command) => {
    if (command.type !== 'trackLoading') reports.push(command)
  })
  runner.start()
}

const state = () => runner.getState()
const film = () => runner.projector.getShown() as FakeFilm
const sound = () => players[films.indexOf(film())]!
const pictureTime = () => film().state().currentTime
const gap = () => Math.abs(pictureTime() - sound().status.currentTime)
const goOn = () => runner.send({ type: 'CONTINUE', practice: state().practice!.id })
const question = bootOf([{ endTime: 12, nextOptions: replies(1) }, {}])

beforeEach(() => {
  jest.useFakeTimers()
  for (const list of [films, players, downloads]) list.length = 0
  for (const map of [media, files, remote, playingFor]) map.clear()
  soundOf = () => 'plays'
  latencyMs = 0
  isFetching = false
  reports = []
})
afterEach(() => {
  runner.release()
  jest.useRealTimers()
})

describe('picture and sound', () => {
  it.each([
    [0, 1],
    [120, 1],
    [250, 1.5],
    [120, 0.5],
  ])('are together after a second, when the sound takes %i ms at a speed of %f', async (latency, speed) => {
    latencyMs = latency
    start(question)
    runner.projector.setSpeed(speed)
    await pass(1000)
    expect(pictureTime()).toBeGreaterThan(0.6 * speed)
    expect(gap()).toBeLessThan(0.045)
    expect(runner.projector.getTime()).toBe(sound().status.currentTime)
  })

  it('play on from one segment into its neighbour, and stop on the last frame before the cut', async () => {
    start(bootOf([{}, { nextOptions: replies(2) }, {}]))
    await pass(1000)
    film().calls.length = 0
    await pass(6000)
    expect(state().currentSegmentIndex).toBe(1)
    expect(film().calls).toEqual([])
    await pass(2000)
    expect(pictureTime()).toBeGreaterThan(8 - 1 / 30)
    expect(pictureTime()).toBeLessThan(8)
    expect(sound().status.playing).toBe(false)
  })

  it('go on at the same place after the sheet', async () => {
    start(question)
    await pass(2000)
    runner.send({ type: 'ASK_TO_CLOSE' })
    const stoppedAt = pictureTime()
    await pass(8000)
    expect([pictureTime(), sound().status.playing]).toEqual([stoppedAt, false])
    runner.send({ type: 'KEEP_GOING' })
    await pass(500)
    expect(sound().status.currentTime).toBeCloseTo(stoppedAt + 0.5, 1)
  })

  it('wait for each other when the picture runs dry, and offer a way out when that lasts', async () => {
    start(question)
    await pass(1000)
    film().setBuffering(true)
    await pass(7000)
    expect(sound().status.currentTime).toBeLessThan(1.5)
    expect(selectTrouble(state())).toBe('slow')
    film().setBuffering(false)
    await pass(1000)
    expect(selectTrouble(state())).toBeNull()
    expect(gap()).toBeLessThan(0.045)
  })
})

describe('a sound in trouble', () => {
  it.each([1500, 4000])('is joined by the picture when it starts %i ms late', async (late) => {
    soundOf = () => 'hangs'
    start(question)
    await pass(late)
    expect(pictureTime()).toBeLessThan(0.1)
    soundOf = () => 'plays'
    await pass(1000)
    expect(pictureTime()).toBeGreaterThan(0.7)
    expect(gap()).toBeLessThan(0.045)
    expect(state().isSoundMissing).toBe(false)
  })

  it('is reported once and done without, until it comes after all', async () => {
    soundOf = () => 'hangs'
    start(question)
    await pass(7000)
    expect(reports).toEqual([{ type: 'trackLateSound', segmentIndex: 0, hasAudioUrl: true }])
    expect(state().isSoundMissing).toBe(true)
    expect(pictureTime()).toBeGreaterThan(1)
    soundOf = () => 'plays'
    await pass(1000)
    expect(state().isSoundMissing).toBe(false)
    expect(gap()).toBeLessThan(0.045)
  })

  it('is asked for again with the next line, when its own line is dead', async () => {
    soundOf = () => 'hangs'
    start(question)
    await pass(20_000)
    const requests = () => sound().calls.filter((call) => call === 'replace').length
    expect(requests()).toBe(1)
    runner.send({ type: 'SELECT_OPTION', option: 1 })
    goOn()
    await pass(500)
    expect(requests()).toBe(2)
  })

  it('is asked for again after a refusal', async () => {
    start(question)
    for (const player of players) player.refusals = 2
    await pass(2000)
    expect(state().isSoundMissing).toBe(false)
    expect(sound().status.currentTime).toBeGreaterThan(0.5)
  })

  it('that is merely slow is never asked for again, and copied once the line is free', async () => {
    remote.set(SOUND, new Uint8Array(2048))
    isFetching = true
    soundOf = () => 'hangs'
    start(question)
    await pass(8000)
    soundOf = () => 'plays'
    await pass(1000)
    const { source, calls } = sound()
    expect([source, downloads]).toEqual([SOUND, []])
    expect(calls.filter((call) => call === 'replace')).toHaveLength(1)
    await pass(12_000)
    expect(downloads).toEqual([])
    isFetching = false
    await pass(1000)
    expect([sound().source, downloads]).toEqual([[...files.keys()].map((key) => `file://${key}`)[0], [SOUND]])
  })

  it('is copied at the next rest when the connection was lost at the first', async () => {
    start(bootOf([{ nextOptions: replies(1) }, { nextOptions: replies(2) }, {}]))
    await pass(5000)
    expect([sound().source, files.size]).toEqual([SOUND, 0])
    remote.set(SOUND, new Uint8Array(2048))
    runner.send({ type: 'SELECT_OPTION', option: 1 })
    goOn()
    await pass(6000)
    expect([sound().source, files.size]).toEqual([expect.stringMatching(/^file:/), 1])
  })

  it('is streamed, and its copy thrown away, when the copy will not load', async () => {
    soundOf = () => 'plays'
    remote.set(SOUND, new Uint8Array(2048))
    start(question)
    await pass(13_000)
    expect(files.size).toBe(1)
    runner.release()
    soundOf = (source) => (source.startsWith('file:') ? 'broken' : 'plays')
    start(question)
    await pass(2000)
    expect([sound().source, files.size]).toEqual([SOUND, 0])
    expect(sound().status.currentTime).toBeGreaterThan(1)
  })

  it('is the film’s own where it has no track', async () => {
    start(bootOf([{ audioSource: 'video_audio' }]))
    await pass(500)
    expect([film().muted, sound().source]).toEqual([false, null])
    expect(pictureTime()).toBeGreaterThan(0.4)
  })
})

describe('a film in trouble', () => {
  it('that ends early still gives the learner the turn, and ends the run after it', async () => {
    media.set(FILM, 2)
    start(question)
    await pass(2500)
    expect(state()).toMatchObject({ take: { isOver: true }, exit: null })
    runner.send({ type: 'SELECT_OPTION', option: 1 })
    goOn()
    await pass(200)
    expect([state().exit, pictureTime()]).toEqual(['end', 2])
  })

  it.each([
    ['missing', 'videoFailed'],
    ['hangs', 'slow'],
  ] as const)('that is %s plays after Retry', async (kind, trouble) => {
    media.set(FILM, kind)
    start(question)
    await pass(6500)
    expect(selectTrouble(state())).toBe(trouble)
    media.clear()
    runner.send({ type: 'RETRY' })
    await pass(1000)
    expect(selectTrouble(state())).toBeNull()
    expect(pictureTime()).toBeGreaterThan(0.5)
  })
})

it('keeps a clip on screen until the next one has its first frame', async () => {
  media.set('http://media/c.mp4', 'hangs')
  start(bootOf([expressionOn('a'), expressionOn('b'), expressionOn('c')]))
  await pass(1000)
  const other = films.find((one) => one !== film())!
  expect(other.state()).toMatchObject({ url: 'http://media/b.mp4', status: 'ready' })
  goOn()
  await pass(1000)
  expect(film()).toBe(other)
  expect(other.calls.filter((call) => call.startsWith('load'))).toHaveLength(1)
  expect(runner.projector.getTime()).toBeCloseTo(5, 0)
  goOn()
  await pass(3000)
  expect(film().state()).toMatchObject({ url: 'http://media/b.mp4', status: 'ready' })
})
