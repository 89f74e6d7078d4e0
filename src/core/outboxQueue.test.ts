import { openStore } from '@/platform/keyValueStore'
import { OutboxQueue } from './outboxQueue'

function openTab(send: () => Promise<void>) {
  const tab = new OutboxQueue({
    storage: openStore('outbox'),
    getSignedInUserId: async () => 'learner',
    now: Date.now,
    getTimeZone: () => 'UTC',
    schedule: (task, delayMs) => {
      const timer = setTimeout(task, delayMs)
      return () => clearTimeout(timer)
    },
    onLearnerGone: () => {},
    report: () => {},
  })
  tab.register('step', { send })
  tab.wake()
  return tab
}

test('an open tab sends what a closed one left behind, but not what that one has only just made', async () => {
  jest.useFakeTimers()
  const send = jest.fn(async () => {})
  const open = openTab(send)
  const { id } = openTab(() => new Promise(() => {})).add({
    kind: 'step',
    userId: 'learner',
    record: 'r',
    payload: {},
  })

  open.adoptLeftBehind()
  await jest.advanceTimersByTimeAsync(5000)
  expect(send).not.toHaveBeenCalled()
  open.adoptLeftBehind()
  await jest.advanceTimersByTimeAsync(100)
  expect(send.mock.calls).toEqual([[[expect.objectContaining({ id })]]])
  expect(openStore('outbox').keys()).toEqual([])
})
