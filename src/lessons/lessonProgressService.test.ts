import type { ContentProgress } from '@/core/records/progress'
import { ContentProgressService } from '@/courses/contentProgressService'
import { LessonProgressService } from './lessonProgressService'

jest.mock('@/courses/contentProgressService', () => ({
  ContentProgressService: { getProgress: jest.fn(), updateProgress: jest.fn(), completeContent: jest.fn() },
}))
const service = jest.mocked(ContentProgressService)

const row = (metadata: object, status = 'in_progress') =>
  ({ id: '1', userId: 'u', contentId: 'l', status, metadata, updatedAt: '' }) as unknown as ContentProgress

beforeEach(() => {
  jest.resetAllMocks()
  service.updateProgress.mockImplementation(async (_user, _content, status, metadata) =>
    row(metadata ?? {}, status),
  )
})

it.each<[string, ContentProgress | null, number, number | undefined, object]>([
  ['first step', null, 1, 5, { status: 'in_progress', total_problems: 5 }],
  ['stored total counts', row({ totalProblems: 8 }), 5, 5, { status: 'in_progress', total_problems: 8 }],
  ['row without a total', row({}), 1, 5, { status: 'in_progress', total_problems: 5 }],
  ['lesson that has grown', row({ totalProblems: 3 }), 3, 6, { status: 'in_progress', total_problems: 6 }],
  ['last step', null, 5, 5, { status: 'completed', current_problem_index: 5 }],
])('keeps the position: %s', async (_, stored, index, total, progress) => {
  service.getProgress.mockResolvedValue(stored)
  expect(await LessonProgressService.updateProblemIndex('u', 'l', index, total)).toMatchObject(progress)
})

it('keeps a step that is taken without a connection', async () => {
  service.getProgress.mockRejectedValue(new Error('offline'))
  expect(await LessonProgressService.updateProblemIndex('u', 'l', 2, 5)).toMatchObject({
    current_problem_index: 2,
  })
  await expect(LessonProgressService.updateProblemIndex('u', 'l', 2)).rejects.toThrow('offline')
})

it('writes steps in their order, however slow a read is', async () => {
  service.getProgress
    .mockImplementationOnce(() => new Promise((resolve) => setTimeout(() => resolve(null), 20)))
    .mockResolvedValue(null)
  await Promise.all([1, 2, 3].map((index) => LessonProgressService.updateProblemIndex('u', 'l', index, 9)))
  expect(service.updateProgress.mock.calls.map((call) => call[3]?.problemIndex)).toEqual([1, 2, 3])
})

it('keeps a step before it asks anybody when the lesson knows its progress', () => {
  void LessonProgressService.updateProblemIndex('u', 'l', 5, 5, { total_problems: 8 })
  expect(service.getProgress).not.toHaveBeenCalled()
  expect(service.updateProgress.mock.calls[0]?.slice(2)).toEqual([
    'in_progress',
    { problemIndex: 5, totalProblems: 8 },
  ])
})
