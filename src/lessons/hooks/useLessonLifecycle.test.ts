import { renderHook } from '@testing-library/react'
import type { LessonProgressSnapshot } from '@/core/records/progress'
import { useCourseItemSessionStore } from '@/courses/useCourseItemSessionStore'
import { describeLesson } from '../model/lessonFacts'
import type { LessonContentParams } from '../types'
import { useLessonLifecycle } from './useLessonLifecycle'

const mockKeep = jest.fn()
jest.mock('@/courses/useUpdateItemProgress', () => ({ useUpdateItemProgress: () => ({ mutate: mockKeep }) }))

const position = { problemIndex: 2, totalProblems: 5 }

function quit(at: LessonProgressSnapshot | null, progress?: object) {
  mockKeep.mockClear()
  const params = {
    lessonId: 'one',
    lessonNumber: 1,
    sourceCourseId: 'course',
    sourceCourseItemId: 'item',
    preloadedLessonData: { lesson_type: 'card', progress },
  } as unknown as LessonContentParams
  const facts = describeLesson(params, false)
  const { unmount } = renderHook(() =>
    useLessonLifecycle({
      params,
      facts,
      userId: 'mina',
      startedAt: Date.now(),
      totalCards: 5,
      getUnfinishedPosition: () => at,
    }),
  )
  expect(useCourseItemSessionStore.getState().activeSession).toMatchObject({ courseId: 'course' })
  unmount()
  expect(useCourseItemSessionStore.getState().activeSession).toBeNull()
  return mockKeep.mock.calls.map(([step]) => step)
}

test('a lesson that is quit keeps its place; a finished one and a replay stay finished', () => {
  expect(quit(position)).toEqual([
    expect.objectContaining({ userId: 'mina', status: 'in_progress', metadata: position }),
  ])
  expect(quit(null)).toEqual([])
  expect(quit(position, { status: 'completed', is_completed: true })).toEqual([])
})
