import { act, renderHook } from '@testing-library/react'
import { useRun } from './useRun'

test('a run does what the latest render would, and hears nothing after its last event', () => {
  const said: string[] = []
  const { result, rerender, unmount } = renderHook(
    (name) => {
      const run = useRun({
        category: 'test',
        start: () => ({ state: 0, commands: [{ type: 'say' }] }),
        rule: (sum, event: { add: number }) => ({ state: sum + event.add, commands: [{ type: 'say' }] }),
        carryOut: (_, sum) => said.push(`${name} ${sum}`),
        beforeEnd() {
          run.send({ add: 10 })
        },
      })
      return run
    },
    { initialProps: 'mina' },
  )
  rerender('juno')
  act(() => result.current.send({ add: 1 }))
  expect(result.current.state).toBe(1)
  unmount()
  result.current.send({ add: 100 })
  expect(said).toEqual(['mina 0', 'juno 1', 'juno 11'])
})
