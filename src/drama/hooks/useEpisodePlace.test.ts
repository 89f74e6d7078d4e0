import { renderHook } from '@testing-library/react'
import { startEpisode } from '../model/episodeRun'
import { drama, ends, segment } from '../model/testDramas'
import { readEpisodePlace, useEpisodePlace } from './useEpisodePlace'
import type { EpisodeRun } from './useEpisodeRun'

const { state } = startEpisode(drama([segment('a', { decisions: [ends()] })]), null, false, null)
const play = (opening: string) =>
  renderHook(() => useEpisodePlace(opening, { state, read: () => state } as unknown as EpisodeRun))

test('a place is there after a reload, for that opening only, and gone when the learner has left', () => {
  const { unmount } = play('first')
  expect(readEpisodePlace('first')).toMatchObject({ segmentKey: 'a' })
  expect(readEpisodePlace('second')).toBeNull()
  // Another opening that lies over it has a place of its own, which the one below leaves alone.
  const second = play('second')
  unmount()
  expect(readEpisodePlace('second')).toMatchObject({ segmentKey: 'a' })
  second.unmount()
  expect(readEpisodePlace('second')).toBeNull()
})
