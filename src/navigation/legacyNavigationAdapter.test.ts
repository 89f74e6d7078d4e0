import {
  createLegacyNavigationAdapter,
  handleLegacyDispatch,
  type LegacyRouter,
  serializeSetParams,
} from './legacyNavigationAdapter'
import { peekRoutePayload } from './routePayloadRegistry'

const fakeRouter = () => ({
  push: jest.fn(),
  replace: jest.fn(),
  back: jest.fn(),
  setParams: jest.fn(),
  dismissTo: jest.fn(),
})

const adapter = (pathname: string, navigation: unknown = {}) => {
  const router = fakeRouter()
  return { router, navigation: createLegacyNavigationAdapter({ navigation, pathname, router }) }
}

test.each([
  ['/story/roadmap', 'CourseRoadmap', undefined, '/(tabs)/story/roadmap'],
  ['/library/video-simulation-list', 'CourseRoadmap', undefined, '/(tabs)/library/roadmap'],
  ['/library/lesson', 'TutorDetail', undefined, '/(tabs)/story/tutor-detail'],
  ['/me', 'CourseOverview', undefined, '/(tabs)/story'],
  ['/me', 'StreakShare', undefined, '/(tabs)/me/streak-share'],
  ['/explore', 'Story', undefined, '/(tabs)/story'],
  ['/story', 'Auth', undefined, '/'],
  ['/library', 'Course', { screen: 'CourseOverview' }, '/(tabs)/story'],
  ['/story', 'LibraryMain', { initialTab: 'cardlesson' }, '/(tabs)/library/tabs/alphabet'],
  ['/story', 'LibraryMain', { initialTab: 'else' }, '/(tabs)/library/tabs/voca'],
  [
    '/story',
    'Library',
    { screen: 'LibraryMain', params: { initialTab: 'clip' } },
    '/(tabs)/library/tabs/clip',
  ],
])('from %s the screen %s %j opens %s', (pathname, name, params, address) => {
  const { router, navigation } = adapter(pathname)
  navigation.navigate(name as never, params)
  expect(router.push.mock.calls).toEqual([[address]])
})

test('plain parameters go into the address, others into a payload', () => {
  const { router, navigation } = adapter('/story')
  navigation.replace('CourseRoadmap', { courseId: 'c1', returnTo: 'VideoSimulationList' })
  expect(router.replace).toHaveBeenLastCalledWith({
    pathname: '/(tabs)/story/roadmap',
    params: { courseId: 'c1', returnTo: 'VideoSimulationList' },
  })
  const params = { preloadedLessonData: {} }
  navigation.replace('LessonContent', params)
  const { payloadId } = router.replace.mock.lastCall![0].params
  expect(peekRoutePayload(payloadId)).toBe(params)
})

test('unknown screens are left to the navigator', () => {
  const raw = { navigate: jest.fn(), dispatch: jest.fn() }
  const { router, navigation } = adapter('/story', raw)
  navigation.navigate('Course', { screen: 'Nowhere' })
  navigation.navigate('constructor' as never)
  navigation.dispatch({ type: 'RESET', payload: { index: 3, routes: [{ name: 'CourseOverview' }] } })
  expect(raw.navigate).toHaveBeenCalledTimes(2)
  expect(raw.dispatch).toHaveBeenCalledTimes(1)
  expect(router.push).not.toHaveBeenCalled()
  adapter('/story', null).navigation.navigate('Nowhere' as never)
})

test('a reset goes back to the screen it names', () => {
  const router = fakeRouter()
  const reset = (name: string, params?: object) => ({
    type: 'RESET',
    payload: { index: 0, routes: [{ name, params }] },
  })
  expect(handleLegacyDispatch(reset('CourseOverview'), 'library', router)).toBe(true)
  expect(router.dismissTo).toHaveBeenLastCalledWith('/(tabs)/library/course')
  const { dismissTo: _missing, ...older } = router
  expect(handleLegacyDispatch(reset('CourseOverview'), 'story', older as LegacyRouter)).toBe(true)
  expect(router.replace).toHaveBeenLastCalledWith('/(tabs)/story')
})

test.each([
  [undefined, 1],
  [{ count: 0 }, 1],
  [{ count: -3 }, 1],
  [{ count: Number.POSITIVE_INFINITY }, 1],
  [{ count: 'x' }, 1],
  [{ count: 2.9 }, 2],
  [{ count: 120 }, 50],
])('a pop with %j goes back %i times', (payload, times) => {
  const router = fakeRouter()
  handleLegacyDispatch({ type: 'POP', payload }, 'story', router)
  expect(router.back).toHaveBeenCalledTimes(times)
})

test('the history is told in the names that screens know', () => {
  const state = {
    index: 1,
    routes: [
      { name: 'index', key: 'a' },
      { name: 'drama/[dramaId]', state: { routes: [{ name: 'lesson-content' }] } },
    ],
  }
  expect(adapter('/story', { getState: () => state }).navigation.getState()).toEqual({
    index: 1,
    routes: [
      { name: 'CourseOverview', key: 'a' },
      { name: 'drama/[dramaId]', state: { routes: [{ name: 'LessonContent' }] } },
    ],
  })
})

test('who leaves for another tab empties the stack they leave, and no other', () => {
  const state = { key: 'stack', routes: [{ name: 'index' }, { name: 'lesson-content' }] }
  const raw = { getState: () => state, dispatch: jest.fn() }
  const { router, navigation } = adapter('/story/lesson-content', raw)
  navigation.leaveFor('/(tabs)/home')
  expect(raw.dispatch.mock.calls).toEqual([[{ type: 'POP_TO_TOP', target: 'stack' }]])
  expect(router.replace.mock.calls).toEqual([['/(tabs)/home']])
})

test('going back uses the navigator while it can', () => {
  const goBack = jest.fn()
  const deep = adapter('/story', { canGoBack: () => true, goBack })
  deep.navigation.goBack()
  expect(goBack).toHaveBeenCalledTimes(1)
  expect(deep.router.back).not.toHaveBeenCalled()
  const first = adapter('/story', { canGoBack: () => false, goBack })
  first.navigation.goBack()
  expect(first.router.back).toHaveBeenCalledTimes(1)
})

test('a screen that the learner has left opens nothing, and gives way only when they are back', () => {
  const router = fakeRouter()
  const ways: (() => void)[] = []
  const here = { openBy: () => {}, leaveBy: (way: () => void) => void ways.push(way) }
  const raw = { navigate: jest.fn(), dispatch: jest.fn(), goBack: jest.fn(), canGoBack: () => true }
  const navigation = createLegacyNavigationAdapter({ navigation: raw, pathname: '/story', router, here })
  const moves = () =>
    [router.push, router.replace, raw.goBack, raw.dispatch].map(({ mock }) => mock.calls.length)
  navigation.navigate('LessonContent')
  navigation.push('LessonContent')
  navigation.replace('CourseItemCompletion')
  navigation.goBack()
  navigation.dispatch({ type: 'POP_TO_TOP' })
  navigation.leaveFor('/(tabs)/story/lesson')
  expect(moves()).toEqual([0, 0, 0, 0])
  for (const way of ways) way()
  expect(moves()).toEqual([0, 2, 1, 1])
})

test('new parameters are written as texts, records as payloads', () => {
  const inner = { a: 1 }
  const texts = serializeSetParams({ flag: true, count: 2, inner, gone: undefined })
  expect(texts).toMatchObject({ flag: 'true', count: 2 })
  expect(peekRoutePayload(String(texts.inner))).toBe(inner)
  expect('gone' in texts && texts.gone).toBeUndefined()
})
