import { act, renderHook } from '@testing-library/react'
import type { Room } from '../model/room'
import type { ReplySuggestion } from '../model/runtime'
import { useReplyPractice } from './useReplyPractice'

test('each practised reply is sent once, written or spoken', () => {
  const sent: string[] = []
  const { result } = renderHook(() => useReplyPractice({} as Room, ({ ko }) => sent.push(ko)))
  const pick = (ko: string) => act(() => result.current.pick({ ko } as ReplySuggestion))
  const send = () => act(() => result.current.sendWritten(true))
  const speak = (isCorrect: boolean) => act(() => result.current.onSpoken({ isCorrect }))
  const close = () => act(() => result.current.close())

  pick('네')
  send()
  send()
  close()
  pick('아니요')
  speak(false)
  close()
  pick('좋아요')
  speak(true)
  close()
  pick('고마워요')
  send()
  expect(sent).toEqual(['네', '좋아요', '고마워요'])
})
