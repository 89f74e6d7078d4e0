import { fallbackAudioStatus } from '@/core/safeAudioPlayer'
import type { AudioStatus } from '@/platform/audio/types'
import { followSamplePlay, startSamplePlay } from './samplePlay'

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
  let play = startSamplePlay(0)
  for (const [now, status] of reports) {
    const next = followSamplePlay(play, { ...fallbackAudioStatus(), ...status }, now)
    if (!next) return expect(now).toBe(overAt)
    play = next
  }
  expect(overAt).toBeNull()
})
