/** @jest-environment node */
import { openFileCache } from './index.web'

const cache = openFileCache('sounds')
afterEach(() => jest.useRealTimers())

it.each([
  ['keeps a file that comes slowly', [9000, 9000, 9000], true],
  ['gives up a line that falls silent in the middle', [9000, 11_000], false],
  ['gives up an address that says nothing', [11_000], false],
])('%s', async (name, pauses, arrives) => {
  jest.useFakeTimers()
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, init) => {
    const pause = (ms: number) =>
      new Promise<void>((resolve, reject) => {
        setTimeout(resolve, ms)
        init?.signal?.addEventListener('abort', () => reject(new Error('aborted')))
      })
    await pause(pauses[0]!)
    const rest = pauses.slice(1)
    return new Response(
      new ReadableStream({
        async pull(body) {
          body.enqueue(new Uint8Array(1000))
          const next = rest.shift()
          if (next === undefined) return body.close()
          await pause(next)
        },
      }),
    )
  })
  const outcome = cache.download('/slow', name).then(
    () => true,
    () => false,
  )
  await jest.advanceTimersByTimeAsync(40_000)
  expect(await outcome).toBe(arrives)
  expect(await cache.info(name)).toEqual(arrives ? { exists: true, size: 3000 } : { exists: false })
})
