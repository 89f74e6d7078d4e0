import { act, renderHook } from '@testing-library/react'
import { type FakeFilm, films, media } from '@/platform/film/fake'
import { cutsTo, drama, ends, oneVideoDrama, segment, turn } from '../model/testDramas'
import { FILM_LIMIT_MS } from '../services/filmStage'
import type { DramaRuntimePayload } from '../types'
import { useEpisodeRun } from './useEpisodeRun'

jest.mock('@/platform/film', () => require('@/platform/film/fake'))
jest.mock('../services/dramaRuntimeService', () => ({
  getDramaPlaybackUrl: async ({ playbackId }: { playbackId: string }) => playbackId,
}))

const segments = [
  segment('a', { decisions: [cutsTo('b', 4000)] }),
  segment('b', { userTurns: [turn('own', 1000)], decisions: [ends()] }),
]

/** Time passes frame by frame, for the films too. */
const pass = (ms: number) =>
  act(async () => {
    for (let left = ms; left > 0; left -= 16) {
      for (const film of films) film.advance(0.016)
      await jest.advanceTimersByTimeAsync(16)
    }
  })

async function play(payload: DramaRuntimePayload) {
  const settings = { playbackSpeed: 1, listeningModeEnabled: false }
  const observer = { onState: () => {}, perform: () => {} }
  const { result, unmount } = renderHook(() => useEpisodeRun(payload, 'e1', settings, observer))
  await pass(16)
  return { run: () => result.current, front: () => result.current.front as FakeFilm, unmount }
}

beforeEach(() => {
  jest.useFakeTimers()
  films.length = 0
  media.clear()
})
afterEach(() => jest.useRealTimers())

test('one video is loaded once, and stops on the frame of the learner’s line', async () => {
  const { run, front } = await play(oneVideoDrama(segments))
  await pass(6000)
  expect(films.flatMap(({ calls }) => calls).filter((call) => /load|seek/.test(call))).toEqual([
    'load whole',
    'seek 5',
  ])
  expect(run().state.status).toBe('awaiting_user_practice')
  expect(front().state().currentTime).toBeCloseTo(6.008, 1)
})

test('the last frame stays in front until the next video can be drawn', async () => {
  media.set('b', 'hangs')
  const { front } = await play(drama(segments))
  await pass(6000)
  expect(front().state()).toMatchObject({ url: 'a', status: 'ready', isPlaying: false })
  for (const film of films) film.finishLoad()
  await pass(100)
  expect(front().state()).toMatchObject({ url: 'b', isPlaying: true })
})

test.each(['hangs', 'missing'] as const)(
  'a video that %s ends in an error, and a retry plays it',
  async (trouble) => {
    media.set('a', trouble)
    const { run, front } = await play(drama(segments))
    await pass(2 * FILM_LIMIT_MS + 100)
    expect(run().state.status).toBe('error')
    media.clear()
    act(() => run().send({ type: 'retry' }))
    await pass(100)
    expect(front().state()).toMatchObject({ url: 'a', isPlaying: true })
  },
)

test('nobody has to wait until a video that hangs is given up', async () => {
  media.set('a', 'hangs')
  const { run, front } = await play(drama(segments))
  await pass(6000)
  expect(run().state).toMatchObject({ status: 'loading_segment', isSeeking: true })
  media.clear()
  act(() => run().send({ type: 'retry' }))
  await pass(100)
  expect(front().state()).toMatchObject({ url: 'a', isPlaying: true })
})

test.each([
  ['breaks', (film: FakeFilm) => film.fail(), 100],
  ['starves', (film: FakeFilm) => film.setBuffering(true), FILM_LIMIT_MS + 100],
])('a stream that %s in the middle goes on from there', async (_, spoil, waitMs) => {
  const { front } = await play(drama(segments))
  await pass(2000)
  act(() => spoil(front()))
  await pass(waitMs)
  expect(front().state().isPlaying).toBe(true)
  expect(front().state().currentTime).toBeGreaterThan(2)
  expect(front().state().currentTime).toBeLessThan(2.3)
})

test('when the system stops the film or refuses to start it, the play button says so', async () => {
  const { run, front } = await play(drama(segments))
  front().pause()
  await pass(1200)
  expect(run().state.isPaused).toBe(true)
  front().refusals = 1
  act(() => run().send({ type: 'play' }))
  await pass(16)
  expect(run().state.isPaused).toBe(true)
})

test('a video that arrives after the learner has left stays silent', async () => {
  media.set('a', 'hangs')
  const { unmount } = await play(drama(segments))
  unmount()
  for (const film of films) film.finishLoad()
  await pass(100)
  expect(films.flatMap(({ calls }) => calls)).not.toContain('play')
})
