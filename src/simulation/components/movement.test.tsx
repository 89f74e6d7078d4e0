/*
 * Renders two moving components under fake timers, gives them 500 ms to settle, and then counts
 * DOM mutations during the next second. Zero records means that no script restyles or re-renders
 * them in that time, so whatever still moves is left to the browser.
 */
import { act, render } from '@testing-library/react'
import '@/core/i18n'

jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))

// Without it, whatever asks takes the learner for one who wants no movement.
Object.assign(globalThis, {
  matchMedia: (query: string) => ({ matches: query.includes('no-preference'), addEventListener() {} }),
})
/**
 * Required here and not imported, because imports are hoisted above the `matchMedia` stub, and a
 * check made while the module loads would miss it.
 */
const { NpcReactionOverlay } =
  require('@/characters/NpcReactionOverlay') as typeof import('@/characters/NpcReactionOverlay')
const { TapPrompt } = require('./OpeningParts') as typeof import('./OpeningParts')

const config = { characterKey: 'min_ji', characterName: '', language: 'en' }
const reaction = { type: 'combo_10' as const, dialogue: '', timestamp: 1 }

it.each([
  ['the invitation to tap', <TapPrompt key="tap" label="Tap to start" testID="prompt" />],
  [
    'a reaction',
    <NpcReactionOverlay key="reaction" activeReaction={reaction} comboCount={10} config={config} />,
  ],
])('the browser moves %s by itself', async (_, element) => {
  jest.useFakeTimers()
  const { container } = render(element)
  await act(() => jest.advanceTimersByTimeAsync(500))
  const changes: MutationRecord[] = []
  new MutationObserver((records) => void changes.push(...records)).observe(container, {
    attributes: true,
    childList: true,
    subtree: true,
  })
  // The async form also lets microtasks run, which is how the observer delivers its records.
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(changes).toHaveLength(0)
  jest.useRealTimers()
})
