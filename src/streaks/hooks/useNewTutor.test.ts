import { act, renderHook } from '@testing-library/react'
import type { Character } from '@/core/records/character'
import { useNewTutor } from './useNewTutor'

jest.mock('../model/newTutor', () => ({ findNewTutor: () => ({ key: 'do_min' }) as Character }))

const unlocked = { streakData: null, characters: [], grants: [], isReady: true }

beforeAll(() => jest.useFakeTimers())
afterAll(() => jest.useRealTimers())

function celebrate(userId: string) {
  const { result, unmount } = renderHook(() => useNewTutor({ ...unlocked, userId, isCovered: false }))
  act(() => jest.advanceTimersByTime(2000))
  const { newTutor } = result.current
  unmount()
  return newTutor?.key
}

test('a character is introduced to each learner once', () => {
  expect(['mina', 'mina', 'juno'].map(celebrate)).toEqual(['do_min', undefined, 'do_min'])
})

test('the introduction waits for what lies over the celebration', () => {
  const { result, rerender } = renderHook(
    (isCovered: boolean) => useNewTutor({ ...unlocked, userId: 'hana', isCovered }),
    { initialProps: true },
  )
  act(() => jest.advanceTimersByTime(5000))
  expect(result.current.newTutor).toBeNull()
  rerender(false)
  act(() => jest.advanceTimersByTime(2000))
  expect(result.current.newTutor?.key).toBe('do_min')
})
