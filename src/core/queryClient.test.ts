import { QueryObserver } from '@tanstack/react-query'
import { waitFor } from '@testing-library/react'
import { appState } from '@/platform/appState'
import { NoConnectionError } from './connectionFailure'
import { optimisticUpdates, prefetchStrategies, queryClient } from './queryClient'
import { queryKeys } from './queryKeys'
import type { LessonWithProgress, UserLessonProgress } from './records/lesson'

jest.mock('@/platform/appState', () => ({ appState: { on: jest.fn(() => () => {}) } }))

afterEach(() => {
  jest.useRealTimers()
  queryClient.clear()
})

test.each([
  ['a failure is tried three times', new Error('broken'), 3],
  ['a lost connection once: the client has tried it again already', new NoConnectionError(), 1],
  ['a refusal once', { status: 401 }, 1],
])('%s', async (name, failure, attempts) => {
  jest.useFakeTimers()
  const queryFn = jest.fn(() => Promise.reject(failure))
  const result = queryClient.fetchQuery({
    queryKey: [name],
    queryFn,
    retry: queryClient.getDefaultOptions().queries?.retry,
  })
  const ended = expect(result).rejects.toBe(failure)
  await jest.advanceTimersByTimeAsync(3000)
  await ended
  expect(queryFn).toHaveBeenCalledTimes(attempts)
})

test('what could not be read is read again when the learner comes back to the app', async () => {
  const queryFn = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue('clips')
  const observer = new QueryObserver(queryClient, { queryKey: ['clips'], queryFn, retry: false })
  queryClient.mount()
  const stop = observer.subscribe(() => {})
  await waitFor(() => expect(observer.getCurrentResult().isError).toBe(true))
  const [tell] = jest.mocked(appState.on).mock.lastCall!
  tell('background')
  tell('active')
  await waitFor(() => expect(observer.getCurrentResult().data).toBe('clips'))
  stop()
  queryClient.unmount()
})

test('progress shown ahead reaches the lesson and its place in the list, and nothing else', () => {
  const lessons = [{ id: 'l1' }, { id: 'l2' }] as LessonWithProgress[]
  const list = [...queryKeys.lessonsWithProgress('u'), 'all']
  queryClient.setQueryData(list, lessons)
  const progress = { current_problem_index: 4 } as UserLessonProgress
  optimisticUpdates.updateLessonProgress('u', 'l2', () => progress)
  expect(queryClient.getQueryData(queryKeys.lessonProgress('u', 'l2'))).toBe(progress)
  expect(queryClient.getQueryData(list)).toEqual([{ id: 'l1' }, { id: 'l2', progress }])
})

test('old lessons are fetched ahead the way they were read before', async () => {
  const queryKey = queryKeys.lessonsWithProgress('mina')
  await prefetchStrategies.prefetchLessonData('mina')
  expect(queryClient.getQueryState(queryKey)).toBeUndefined()

  const queryFn = jest.fn(async () => [])
  await queryClient.fetchQuery({ queryKey, queryFn })
  await prefetchStrategies.prefetchLessonData('mina')
  expect(queryFn).toHaveBeenCalledTimes(1)
  await queryClient.invalidateQueries({ queryKey })
  await prefetchStrategies.prefetchLessonData('mina')
  expect(queryFn).toHaveBeenCalledTimes(2)
})
