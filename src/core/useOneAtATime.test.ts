import { act, renderHook } from '@testing-library/react'
import { useOneAtATime } from './useOneAtATime'

test('presses do nothing while one is at work, and count again however that ended', async () => {
  const answers: { resolve(answer: string): void; reject(error: Error): void }[] = []
  const ask = (_drink: string) => new Promise<string>((resolve, reject) => answers.push({ resolve, reject }))
  const { result } = renderHook(() => useOneAtATime(ask))
  const told: unknown[] = []
  const press = (drink: string) =>
    act(async () => {
      result.current[0](drink).then(
        (answer) => told.push(answer),
        () => told.push('failed'),
      )
    })

  await press('coffee')
  await press('tea')
  expect([told, ...result.current.slice(1)]).toEqual([[undefined], true, ['coffee']])
  await act(async () => answers[0]?.reject(new Error('offline')))
  expect([told, ...result.current.slice(1)]).toEqual([[undefined, 'failed'], false, []])
  await press('tea')
  await act(async () => answers[1]?.resolve('done'))
  expect(told).toEqual([undefined, 'failed', 'done'])
})
