import {
  buildNavigationScreenProperties,
  getActiveRouteName,
  getRoutePathName,
  getRouterRoutePath,
  getRouterScreenName,
} from './screenNames'

test.each([
  ['', 'CourseOverview'],
  ['(tabs)/story', 'CourseOverview'],
  ['(tabs)/home', 'HomeLearningPath'],
  ['(tabs)/me/streak-share', 'StreakShare'],
  ['(tabs)/story/lesson', 'LessonMain'],
  ['(tabs)/library/lesson', 'LessonMain'],
  ['(tabs)/home/drama/[dramaId]/episode/[episodeId]', 'DramaEpisode'],
  ['(tabs)/story/tutor-detail', 'TutorDetail'],
  ['(tabs)/me', 'ReviewMain'],
  ['(tabs)/me/splash-preview', 'SplashPreview'],
  ['qa-sandbox', 'QASandbox'],
  ['login', 'Auth'],
  ['drama/[dramaId]', 'DramaDetail'],
  ['course', 'CourseOverview'],
  ['course/[...coursePath]', 'CourseOverview'],
  ['(tabs)/library/tabs/voca', 'voca'],
  ['(tabs)/chat', 'chat'],
  ['constructor', 'constructor'],
])('the screen at "%s" is reported as %s', (path, name) => {
  expect(getRouterScreenName(path.split('/').filter(Boolean))).toBe(name)
})

test('a report names the way, and only what is known about it', () => {
  expect(getRouterRoutePath(['(tabs)', 'story', 'drama', '[dramaId]'])).toBe(
    'tabs > story > drama > [dramaId]',
  )
  const routePath = 'tabs > home'
  expect(
    buildNavigationScreenProperties({ routePath, routeParams: { sceneId: 's', dramaId: ['a', 'b'] } }),
  ).toEqual({ route_path: routePath, is_from_course: false })
  expect(
    buildNavigationScreenProperties({
      routePath,
      previousRouteName: 'LessonMain',
      routeParams: { sceneId: 's', sourceCourseId: 'c', sourceCourseItemDomainType: 'scene', episodeId: '' },
    }),
  ).toEqual({
    route_path: routePath,
    previous_screen: 'LessonMain',
    source_course_id: 'c',
    source_course_item_domain_type: 'scene',
    scene_id: 's',
    is_from_course: true,
  })
})

const tabs = (state: object) => ({ index: 1, routes: [{ name: 'home' }, { name: 'story', state }] })

test.each([
  [tabs({ index: 0, routes: [{ name: 'lesson' }] }), 'lesson', 'story > lesson'],
  [tabs({ routes: [{ name: 'lesson' }] }), 'Unknown', 'story'],
  [{ index: 5, routes: [] }, 'Unknown', ''],
  [undefined, 'Unknown', ''],
])('a navigator names what is on screen', (state, name, path) => {
  expect(getActiveRouteName(state)).toBe(name)
  expect(getRoutePathName(state)).toBe(path)
})
