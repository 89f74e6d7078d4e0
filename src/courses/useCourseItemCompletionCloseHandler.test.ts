import { act, renderHook } from '@testing-library/react'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { registerCompletionHandlers } from './completionHandlers'
import { useCourseItemCompletionCloseHandler } from './useCourseItemCompletionCloseHandler'

jest.mock('@tanstack/react-query', () => ({
  ...jest.requireActual('@tanstack/react-query'),
  useQueryClient: () => ({ invalidateQueries: async () => {} }),
}))

async function close(decide: () => Promise<{ shouldShow: boolean }>) {
  registerCompletionHandlers({ decideStreakCelebration: decide })
  const moves: string[] = []
  const navigation = {
    getState: () => ({ routes: [{ name: 'CourseOverview' }, { name: 'CourseItemCompletion' }] }),
    replace: (screen: string) => void moves.push(screen),
    goBack: () => void moves.push('back'),
    dispatch: () => void moves.push('reset'),
    leaveFor: () => void moves.push('home'),
  } as unknown as LegacyNavigation
  const { result } = renderHook(() =>
    useCourseItemCompletionCloseHandler({ navigation, userId: 'mina', returnTo: 'HomeLearningPath' }),
  )
  await act(async () => {
    const presses = [result.current(), result.current()]
    await jest.advanceTimersByTimeAsync(4000)
    await Promise.all(presses)
  })
  return moves
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each([
  ['the day is celebrated', async () => ({ shouldShow: true }), 'StreakShare'],
  ['there is nothing to celebrate', async () => ({ shouldShow: false }), 'home'],
  ['nobody can say', () => Promise.reject(new Error('offline')), 'home'],
  ['the answer doesn’t come', () => new Promise<never>(() => {}), 'home'],
])('two presses lead on once when %s', async (_, decide, screen) => {
  expect(await close(decide)).toEqual([screen])
})
