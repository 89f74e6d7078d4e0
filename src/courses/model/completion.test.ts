import type { Exit } from '@/navigation/takeExit'
import { type CompletionOrigin, getCompletionReturn, getStreakContinueTarget } from './completionReturn'

describe('the way back', () => {
  const roadmap = [{ name: 'CourseRoadmap' }, { name: 'LessonContent' }, { name: 'CourseItemCompletion' }]
  it.each<[string, CompletionOrigin, object[], Exit, string]>([
    [
      'home path, whatever else is set',
      { returnTo: 'HomeRoadmap', courseId: 'c', returnLibraryTab: 'voca' },
      roadmap,
      { to: 'home' },
      'href',
    ],
    [
      'drama',
      { returnTo: 'StoryDramaDetail', returnDramaId: 'd' },
      roadmap,
      { to: 'drama', dramaId: 'd' },
      'href',
    ],
    [
      'drama item of a course',
      { returnTo: 'StoryDramaDetail', returnDramaId: 'd', courseId: 'c' },
      roadmap,
      { to: 'drama', dramaId: 'd' },
      'go_back',
    ],
    [
      'drama without its id',
      { returnTo: 'StoryDramaDetail' },
      roadmap,
      { to: 'courseOverview' },
      'course_overview_reset',
    ],
    [
      'library card lesson',
      { source: 'lesson_screen' },
      [],
      { to: 'library', tab: 'cardlesson' },
      'library_lesson_reset',
    ],
    [
      'vocabulary day',
      { source: 'lesson_screen', returnLibraryTab: 'voca' },
      [],
      { to: 'library', tab: 'voca' },
      'library_lesson_reset',
    ],
    ['from the roadmap', { courseId: 'c' }, roadmap, { to: 'back', steps: 2 }, 'go_back'],
    [
      'roadmap over the overview',
      { courseId: 'c' },
      [{ name: 'CourseOverview' }, ...roadmap],
      { to: 'courseOverview' },
      'go_back',
    ],
    [
      'course without a screen below',
      { courseId: 'c' },
      [],
      { to: 'courseOverview' },
      'course_overview_reset',
    ],
  ])('%s', (_, origin, routes, way, streakType) => {
    expect(getCompletionReturn(origin, routes)).toEqual(way)
    expect(getStreakContinueTarget(origin, routes).type).toBe(streakType)
  })
})
