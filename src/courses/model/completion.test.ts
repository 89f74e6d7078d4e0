import { countActiveDays } from './activeDays'
import {
  type CompletionOrigin,
  type CompletionReturn,
  getCompletionReturn,
  getStreakContinueTarget,
} from './completionReturn'

describe('the way back', () => {
  const roadmap = [{ name: 'CourseRoadmap' }, { name: 'LessonContent' }, { name: 'CourseItemCompletion' }]
  it.each<[string, CompletionOrigin, object[], CompletionReturn, string]>([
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
    ['from the roadmap', { courseId: 'c' }, roadmap, { to: 'roadmap', steps: 2 }, 'go_back'],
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

describe('active days', () => {
  it.each<[string, string[], number]>([
    ['today and yesterday', ['2026-03-05', '2026-03-04'], 2],
    ['today counts only once something is finished', ['2026-03-04'], 1],
    ['the eighth day back no longer counts', ['2026-02-26', '2026-02-27'], 1],
  ])('%s', (_, days, count) => {
    const weeklyActivity = Object.fromEntries(days.map((day) => [day, { lesson_count: 1 }]))
    expect(countActiveDays({ weeklyActivity }, '2026-03-05')).toBe(count)
  })
})
