import { act, renderHook } from '@testing-library/react'
import type { LessonItem } from '@/core/records/lesson'
import { useLessonRun } from './useLessonRun'

const options = [{ word: '물' }, { word: '불' }]
const quiz: LessonItem = { screenType: 'Word_quiz', questionText: '', options, answer: '물' }
const rules = { cards: [quiz, quiz], retries: false, confirmsSpeech: false, isLibraryVocabulary: false }

test('a lesson stands still beneath a sheet, and goes on by itself once that is closed', async () => {
  jest.useFakeTimers()
  const { result, rerender, unmount } = renderHook(
    (isPaused) => useLessonRun(rules, { index: 0 }, jest.fn(), () => null, isPaused),
    { initialProps: false },
  )
  const { showing } = result.current.run
  act(() => {
    result.current.send({ type: 'answer', answer: '물', showing })
    result.current.send({ type: 'submit', showing })
  })
  rerender(true)
  await act(() => jest.advanceTimersByTimeAsync(10_000))
  expect(result.current.run.index).toBe(0)
  rerender(false)
  expect(result.current.run.index).toBe(1)
  unmount()
  jest.useRealTimers()
})
