import { resolveCourseItemType, resolveCourseSurfaceType, resolveCourseType } from './courseTypes'

test('what the app does not know falls back to a known type', () => {
  expect([null, '', 'Course', 'toString', 'course'].map(resolveCourseType)).toEqual([
    'legacy',
    'legacy',
    'legacy',
    'legacy',
    'course',
  ])
  expect(resolveCourseItemType('quiz')).toBe('card')
})

test.each([
  [undefined, 'simulation', 'standalone'],
  ['new', 'new', 'legacy'],
  ['legacy', 'course', 'legacy'],
])('surface %s of a course of type %s is %s', (surfaceType, courseType, expected) => {
  expect(resolveCourseSurfaceType({ surfaceType, courseType })).toBe(expected)
})
