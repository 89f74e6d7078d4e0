import { createAudioPlayer, type FakeAudioPlayer } from '@/platform/audio/fake'
import type { AudioStatus } from '@/platform/audio/types'
import { followSoundPlay, playToEnd, startSoundPlay } from './playToEnd'
import { fallbackAudioStatus } from './safeAudioPlayer'

type Report = [ms: number, status: Partial<AudioStatus>]
const playing = (currentTime: number): Partial<AudioStatus> => ({ playing: true, currentTime })

test.each<[string, Report[], number | null]>([
  [
    'a sound heard to its end',
    [
      [100, playing(0)],
      [900, playing(0.8)],
      [1000, { didJustFinish: true }],
    ],
    1000,
  ],
  ['a sound shorter than one look', [[100, { didJustFinish: true }]], 100],
  [
    'a file that never loads',
    [
      [100, {}],
      [1900, { isBuffering: true }],
      [2000, {}],
    ],
    2000,
  ],
  ['a file that is broken', [[300, { playbackState: 'error' }]], 300],
  [
    'a sound whose end is not told',
    [
      [100, playing(0)],
      [600, playing(0.5)],
      [1700, playing(0.5)],
    ],
    1700,
  ],
  [
    'a sound that a call has stopped',
    [
      [100, playing(0)],
      [600, { currentTime: 0.5 }],
    ],
    600,
  ],
  [
    'a sound that loads in between',
    [
      [100, playing(0)],
      [600, { isBuffering: true }],
      [1000, playing(0.4)],
    ],
    null,
  ],
])('%s is over when it is', (_, reports, overAt) => {
  let play = startSoundPlay(0)
  for (const [now, status] of reports) {
    const next = followSoundPlay(play, { ...fallbackAudioStatus(), ...status }, now)
    if (!next) return expect(now).toBe(overAt)
    play = next
  }
  expect(overAt).toBeNull()
})

describe('a sound that somebody waits for', () => {
  beforeEach(() => jest.useFakeTimers())
  afterEach(() => jest.useRealTimers())
  const start = () => {
    const player = createAudioPlayer() as FakeAudioPlayer
    const end = { isOver: false }
    return {
      player,
      end,
      play: () =>
        playToEnd({ player, source: 'a.mp3', loggerContext: 'test', playRetryDelayMs: 150 }).then(() => {
          end.isOver = true
        }),
    }
  }

  test('ends with it', async () => {
    const { player, end, play } = start()
    void play()
    await jest.advanceTimersByTimeAsync(500)
    expect(end.isOver).toBe(false)
    player.finish()
    await jest.advanceTimersByTimeAsync(50)
    expect(end.isOver).toBe(true)
  })

  test('is taken back when its file doesn’t come, and keeps still when that comes at last', async () => {
    const { player, end, play } = start()
    player.isStalled = true
    void play()
    await jest.advanceTimersByTimeAsync(1900)
    expect(end.isOver).toBe(false)
    await jest.advanceTimersByTimeAsync(150)
    expect(end.isOver).toBe(true)
    player.isStalled = false
    await jest.advanceTimersByTimeAsync(5000)
    expect(player.status.playing).toBe(false)
    expect(player.calls.filter((call) => call === 'play')).toHaveLength(1)
  })
})
