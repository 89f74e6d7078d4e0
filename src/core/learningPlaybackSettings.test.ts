import { act, renderHook } from '@testing-library/react'
import { openStore } from '@/platform/keyValueStore'
import {
  persistLearningPlaybackSpeed,
  readLearningPlaybackSpeed,
  useLearningPlaybackSettings,
} from './learningPlaybackSettings'

const learning = openStore('dede-vu-learning-playback-preferences')
const clips = openStore('dede-vu-video-preferences')

beforeEach(() => localStorage.clear())

test('what the clip player left counts until the learner chooses; speeds that are not offered become 1', () => {
  expect(readLearningPlaybackSpeed()).toBe(1)
  clips.set('playback_rate', 1.25)
  clips.set('show_roman', false)
  const { result } = renderHook(() => useLearningPlaybackSettings())
  expect(result.current).toMatchObject({ playbackSpeed: 1.25, showRoman: false, listeningModeEnabled: false })

  expect(persistLearningPlaybackSpeed(0.75)).toBe(0.75)
  expect([readLearningPlaybackSpeed(), clips.getNumber('playback_rate')]).toEqual([0.75, 0.75])
  expect(persistLearningPlaybackSpeed(0.6)).toBe(1)
})

test('two changes in one turn build on each other, and are stored', () => {
  const { result } = renderHook(() => useLearningPlaybackSettings())
  act(() => {
    result.current.toggleShowRoman()
    result.current.toggleShowRoman()
    result.current.toggleListeningMode()
  })
  expect(result.current).toMatchObject({ showRoman: true, listeningModeEnabled: true })
  expect([learning.getString('show_roman'), learning.getString('listening_mode_enabled')]).toEqual([
    'true',
    'true',
  ])
})

test('each learner on a device has their own settings, and finds them again', () => {
  const signIn = (id: string) =>
    openStore('supabase-auth').set('sb-127-auth-token', JSON.stringify({ user: { id } }))
  const settings = () => renderHook(() => useLearningPlaybackSettings()).result.current
  // Left by a release that didn't ask whose they are.
  persistLearningPlaybackSpeed(0.5)
  signIn('mina')
  const mina = renderHook(() => useLearningPlaybackSettings())
  act(() => {
    mina.result.current.toggleShowRoman()
    mina.result.current.toggleListeningMode()
  })

  signIn('newcomer')
  expect(settings()).toMatchObject({ playbackSpeed: 1, showRoman: true, listeningModeEnabled: false })
  persistLearningPlaybackSpeed(1.25)

  signIn('mina')
  expect(settings()).toMatchObject({ playbackSpeed: 0.5, showRoman: false, listeningModeEnabled: true })
  signIn('newcomer')
  expect(settings()).toMatchObject({ playbackSpeed: 1.25, showRoman: true })
})
