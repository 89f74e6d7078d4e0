import { act, renderHook } from '@testing-library/react'
import { useLatestRead } from './useLatestRead'

function setUp() {
  const reads: { resolve(value: number): void; reject(error: Error): void }[] = []
  const read = () => new Promise<number>((resolve, reject) => reads.push({ resolve, reject }))
  const hook = renderHook((userId) => useLatestRead(userId, read), { initialProps: 'mina' })
  return {
    ...hook,
    refresh: () => act(async () => void hook.result.current.refresh()),
    answer: (place: number, value: number) => act(async () => reads[place]?.resolve(value)),
    fail: (place: number) => act(async () => reads[place]?.reject(new Error('offline'))),
  }
}

test('the newest read wins, and its value outlasts later waits and failures', async () => {
  const { result, refresh, answer, fail } = setUp()
  await refresh()
  await refresh()
  await answer(1, 2)
  await answer(0, 12)
  await refresh()
  expect(result.current).toMatchObject({ value: 2, hasFailed: false })
  await fail(2)
  expect(result.current).toMatchObject({ value: 2, hasFailed: true })
})

test('nothing of one learner is shown to the next', async () => {
  const { result, rerender, refresh, answer } = setUp()
  await refresh()
  await answer(0, 12)
  await refresh()
  rerender('jun')
  await answer(1, 13)
  expect(result.current.value).toBeNull()
  await refresh()
  expect(result.current.value).toBeNull()
})
