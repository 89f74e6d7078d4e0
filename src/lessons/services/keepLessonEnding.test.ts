import { registerCompletionHandlers } from '@/courses/completionHandlers'
import { ContentProgressService } from '@/courses/contentProgressService'
import { describeLesson } from '../model/lessonFacts'
import type { LessonContentParams } from '../types'
import { keepLessonEnding } from './keepLessonEnding'

const mockEnding = jest.fn()
const mockLetters = jest.fn()
jest.mock('@/learner/endings', () => ({ recordEnding: (userId: string) => mockEnding(userId) }))
jest.mock('@/hangul/alphabetProgressService', () => ({
  AlphabetProgressService: { applyProgress: () => mockLetters() },
}))

const complete = jest.spyOn(ContentProgressService, 'completeContent')
const day = jest.fn()
registerCompletionHandlers({ markVocabularyLessonCompleted: day })

function finish(progress?: object) {
  const lesson = { id: 'library-voca-5', lesson_type: 'card', data: { cards: [] }, progress }
  const params = {
    lessonId: 'library-voca-5',
    lessonNumber: 5,
    preloadedLessonData: lesson,
  } as unknown as LessonContentParams
  return keepLessonEnding('mina', params, describeLesson(params, false), 3)
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  mockLetters.mockResolvedValue([])
  complete.mockReturnValue(new Promise(() => {}))
})
afterEach(() => jest.useRealTimers())

test('everything is kept at once, and a backend that doesn’t answer holds the learner up for seconds only', async () => {
  const ended = jest.fn()
  void finish().then(ended)
  expect(mockEnding.mock.calls).toEqual([['mina']])
  expect(complete).toHaveBeenCalledWith(
    'mina',
    { contentType: 'card', contentId: 'library-voca-5' },
    expect.anything(),
  )
  expect(day).toHaveBeenCalledWith('mina', 'library-voca-5')
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await jest.advanceTimersByTimeAsync(4000)
  expect(ended).toHaveBeenCalledWith([])
})

test('a replay counts for the day, and changes nothing about the lesson', () => {
  void finish({ status: 'completed', current_problem_index: 3, total_problems: 3 })
  expect(mockEnding).toHaveBeenCalledTimes(1)
  expect(complete).not.toHaveBeenCalled()
})
