import { act, renderHook } from '@testing-library/react'
import { useInterruption } from '@/core/interruptions'
import type { CharacterChat } from '../types'
import { useChatBanner } from './useChatBanner'

jest.useFakeTimers()

const chat = { sessionId: 'chat', characterKey: 'min_ji' } as CharacterChat

test('the banner that waited behind a question isn’t used up while another tab is open', () => {
  const question = renderHook(({ isOpen }) => useInterruption(isOpen), { initialProps: { isOpen: true } })
  const list = renderHook(({ isInFront }) => useChatBanner('learner', chat, isInFront), {
    initialProps: { isInFront: true },
  })
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms))
  pass(1000)
  list.rerender({ isInFront: false })
  question.rerender({ isOpen: false })
  pass(10_000)
  list.rerender({ isInFront: true })
  pass(1000)
  expect(list.result.current.chat).toBe(chat)
})
