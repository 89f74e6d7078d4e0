import { act, render } from '@testing-library/react'
import '@/core/i18n'

jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))

test('the browser moves a reaction by itself', async () => {
  // Without it, whatever asks takes the learner for one who wants no movement.
  Object.assign(globalThis, {
    matchMedia: (query: string) => ({ matches: query.includes('no-preference'), addEventListener() {} }),
  })
  const { NpcReactionOverlay } = require('./NpcReactionOverlay') as typeof import('./NpcReactionOverlay')
  jest.useFakeTimers()
  const { container } = render(
    <NpcReactionOverlay
      activeReaction={{ type: 'combo_10', dialogue: '', timestamp: 1 }}
      comboCount={10}
      config={{ characterKey: 'min_ji', characterName: '', language: 'en' }}
    />,
  )
  await act(() => jest.advanceTimersByTimeAsync(500))
  const changes: MutationRecord[] = []
  new MutationObserver((records) => void changes.push(...records)).observe(container, {
    attributes: true,
    childList: true,
    subtree: true,
  })
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(changes).toHaveLength(0)
  jest.useRealTimers()
})
