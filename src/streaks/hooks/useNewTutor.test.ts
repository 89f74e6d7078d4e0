import { act, renderHook } from '@testing-library/react'
import type { Character } from '@/core/records/character'
import { useNewTutor } from './useNewTutor'

jest.mock('../model/newTutor', () => ({ findNewTutor: () => ({ key: 'do_min' }) as Character }))

function celebrate(userId: string) {
  const { result, unmount } = renderHook(() =>
    useNewTutor({ userId, streakData: null, characters: [], grants: [], isReady: true }),
  )
  act(() => jest.advanceTimersByTime(2000))
  const { newTutor } = result.current
  unmount()
  return newTutor?.key
}

test('a character is introduced to each learner once', () => {
  jest.useFakeTimers()
  expect(['mina', 'mina', 'juno'].map(celebrate)).toEqual(['do_min', undefined, 'do_min'])
  jest.useRealTimers()
})
