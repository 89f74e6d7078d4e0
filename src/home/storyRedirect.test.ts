import { getRedirectPath } from './storyRedirect'

test.each([
  [{ screen: 'Course', params: { screen: 'LessonContent', params: {} } }, '/(tabs)/story/lesson-content'],
  [{ screen: 'CourseRoadmap', params: {} }, '/(tabs)/story/roadmap'],
  [{ screen: 'Library' }, '/(tabs)/library'],
  [{ screen: 'Course', params: { screen: 'Library' } }, null],
  [{ screen: 'Story', params: { screen: 'CourseOverview' } }, null],
  [{ screen: 'CourseOverview' }, null],
  [{ screen: 'Course' }, null],
  [{ screen: 'constructor' }, null],
  [{ screen: 3 }, null],
  [null, null],
])('%j leads to %s', (payload, path) => {
  expect(getRedirectPath(payload)).toBe(path)
})
