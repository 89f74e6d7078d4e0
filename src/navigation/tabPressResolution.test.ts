import { getRouterStoryTabPressResolution, shouldResetRouterLibraryTab } from './tabPressResolution'

const stack = (...routes: object[]) => ({ index: routes.length - 1, key: 'stack-1', routes })
const tabs = (focused: string, state: object, params = {}) => ({
  index: focused === 'story' ? 1 : 0,
  routes: [{ name: 'home/index' }, { name: 'story', state, params }],
})
const home = { name: 'index' }
const roadmap = { name: 'roadmap' }

test.each([
  ['the story home', tabs('story', stack(home)), { forced: false, native: false, active: true }],
  ['a screen above it', tabs('story', stack(home, roadmap)), { forced: true, native: true, active: true }],
  ['another tab', tabs('home', stack(home, roadmap)), { forced: true, native: false, active: false }],
  [
    'an overview with old parameters',
    tabs('story', stack({ ...home, params: { courseId: 'c', returnTo: undefined } })),
    { forced: true, native: false, active: true },
  ],
  [
    'a screen that was asked for',
    tabs('story', stack(home), { screen: 'CourseRoadmap' }),
    { forced: true, native: false, active: true },
  ],
  ['the stack itself', stack(home, roadmap), { forced: true, native: true, active: true }],
])('a press on the story tab from %s', (_, state, { forced, native, active }) => {
  expect(getRouterStoryTabPressResolution(state)).toMatchObject({
    shouldForceCourseOverview: forced,
    shouldUseNativeStackReset: native,
    isCourseTabActive: active,
    nestedCourseStateKey: 'stack-1',
  })
})

test('other navigators have no story tab; a library stack is reset once something lies on it', () => {
  expect(getRouterStoryTabPressResolution(stack({ name: 'profile' }))).toBeUndefined()
  const library = (state: object) => ({ index: 0, routes: [{ name: 'library', state }] })
  expect(shouldResetRouterLibraryTab(library(stack(home)))).toBe(false)
  expect(shouldResetRouterLibraryTab(library(stack(home, roadmap)))).toBe(true)
})
