import { act, renderHook } from '@testing-library/react'
import { useReviewSession } from './useReviewSession'

const mockDone: string[] = []
let mockCount: () => Promise<number> = async () => 0

jest.mock('@/learner/endings', () => ({ recordEnding: (id: string) => mockDone.push(`ending of ${id}`) }))
jest.mock('../reviewSteps', () => ({
  advanceReviews: (id: string, keys: string[]) => mockDone.push(`${keys} of ${id}`),
}))
jest.mock('../reviewQueueService', () => ({
  ReviewQueueService: {
    getDueReviewQueue: async () => ({ batch: [{ srsStage: 0, lexicalUnit: { id: 'word' } }] }),
    getDueReviewCount: () => mockCount(),
  },
}))
jest.mock('../reviewReminderNotificationService', () => ({
  ReviewReminderNotificationService: {
    cancelScheduledReminder: async () => mockDone.push('no reminder'),
    syncDueReminder: async () => mockDone.push('reminder'),
  },
}))
jest.mock('./useReviewSessionAudio', () => ({
  useReviewSessionAudio: () => ({ playAudioAndWait: async () => {}, pauseAudio: () => {} }),
}))

async function review() {
  mockDone.length = 0
  const onExit = jest.fn()
  const { result, unmount } = renderHook(() => useReviewSession('mina', onExit))
  await act(async () => {})
  return { result, unmount, onExit }
}
const next = (screen: Awaited<ReturnType<typeof review>>) =>
  act(async () => screen.result.current.send({ type: 'movedOn', unitId: 'word' }))

test('a finished batch counts for its learner, and the next reminder is planned anew', async () => {
  const screen = await review()
  expect(mockDone).toEqual(['no reminder'])
  await next(screen)
  expect(mockDone).toEqual(['no reminder', 'word of mina', 'ending of mina', 'reminder'])
  expect(screen.onExit).toHaveBeenCalledTimes(1)
})

test('a session that was left leads nobody out a second time', async () => {
  let answer = (_: number) => {}
  mockCount = () => new Promise((resolve) => (answer = resolve))
  const [closed, gone] = [await review(), await review()]
  for (const screen of [closed, gone]) await next(screen)
  for (let press = 0; press < 2; press += 1) act(() => closed.result.current.leave())
  gone.unmount()
  await act(async () => answer(0))
  expect([closed.onExit, gone.onExit].map(({ mock }) => mock.calls.length)).toEqual([1, 0])
})
