import { renderHook } from '@testing-library/react'
import { startEpisode } from '../model/episodeRun'
import { drama, says, segment } from '../model/testDramas'
import type { EpisodeRun } from './useEpisodeRun'
import { useFirstSteps } from './useFirstSteps'

test('the first words of the story are heard before the hint on study mode darkens it', () => {
  const line = { ...says('hello', 0, 2000), words: [{ text: '안녕', startMs: 0, endMs: 1500 }] }
  const { state } = startEpisode(drama([segment('a', { captions: [line] })]), 'e1', false)
  const isShownAt = (timeMs: number) => {
    const run = { state: { ...state, status: 'playing', timeMs }, send() {} }
    const { result, unmount } = renderHook(() => useFirstSteps(run as unknown as EpisodeRun, true))
    const { isShown } = result.current.studyCoach
    unmount()
    return isShown
  }
  expect([0, 1499, 1500].map(isShownAt)).toEqual([false, false, true])
})
