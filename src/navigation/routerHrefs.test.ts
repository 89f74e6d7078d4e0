import type { AuthRouteParams } from './authRouteParams'
import { getSerializableParams } from './buildHref'
import { peekRoutePayload } from './routePayloadRegistry'
import {
  buildChatCallHref,
  buildDramaEpisodeHref,
  buildLessonContentHref,
  buildReviewSessionHref,
  buildRootStackTargetHref,
  buildStreakShareHref,
} from './routerHrefs'

const payloadOf = (href: unknown) =>
  peekRoutePayload((href as { params: { payloadId: string } }).params.payloadId)

test('only texts, numbers and flags travel in an address', () => {
  expect(getSerializableParams({ a: 'x', b: 2, c: true, d: undefined })).toEqual({ a: 'x', b: 2, c: 'true' })
  expect(getSerializableParams({})).toEqual({})
  for (const value of [{ a: null }, { a: {} }, { a: [] }, [], 'text', undefined]) {
    expect(getSerializableParams(value)).toBeUndefined()
  }
})

test('a lesson with its cards travels as one payload', () => {
  expect(buildLessonContentHref({ lessonId: 'l1', lessonNumber: 2 })).toEqual({
    pathname: '/(tabs)/story/lesson-content',
    params: { lessonId: 'l1', lessonNumber: 2 },
  })
  const params = { lessonId: 'l1', preloadedLessonData: { id: 'l1' } }
  const href = buildLessonContentHref(params)
  expect(Object.keys((href as { params: object }).params)).toEqual(['payloadId'])
  expect(payloadOf(href)).toBe(params)
})

test.each([
  [{ tab: 'home', episodeId: 'e' }, '/(tabs)/home/drama/[dramaId]/episode/[episodeId]'],
  [{ tab: 'library', episodeId: 'e' }, '/(tabs)/library/drama/[dramaId]/episode/[episodeId]'],
  [{ tab: 'chat', episodeId: 'e' }, '/(tabs)/story/drama/[dramaId]/episode/[episodeId]'],
  [{ tab: 'home' }, '/(tabs)/home'],
  [{ tab: 'library' }, '/(tabs)/library/drama/[dramaId]'],
  [{}, '/(tabs)/story/drama/[dramaId]'],
] as const)('a drama opened with %j', (input, pathname) => {
  expect(buildDramaEpisodeHref({ dramaId: 'd', ...input } as never)).toMatchObject({
    pathname,
    params: { dramaId: 'd' },
  })
})

test('the onboarding flag of an episode is there only when it is set', () => {
  const input = { dramaId: 'd', episodeId: 'e' }
  expect(buildDramaEpisodeHref({ ...input, hideExitButtonOnOnboarding: true })).toMatchObject({
    params: { hideExitButtonOnOnboarding: 'true' },
  })
  expect(buildDramaEpisodeHref({ ...input, hideExitButtonOnOnboarding: false })).toEqual({
    pathname: '/(tabs)/story/drama/[dramaId]/episode/[episodeId]',
    params: input,
  })
})

test('the streak share screen opens in the tab it is asked for', () => {
  expect(buildStreakShareHref({ tab: 'me' })).toEqual({ pathname: '/(tabs)/me/streak-share', params: {} })
  expect(buildStreakShareHref({ optimisticCurrentStreak: 3 })).toEqual({
    pathname: '/(tabs)/story/streak-share',
    params: { optimisticCurrentStreak: 3 },
  })
})

test('fixed parameters are always there', () => {
  expect(buildChatCallHref({ sessionId: 's' })).toMatchObject({ params: { mode: 'call', sessionId: 's' } })
  expect(buildReviewSessionHref()).toMatchObject({ params: { initial: 'false' } })
})

test('a sign-in leads to the place it names, else to the home tab', () => {
  const auth = (entry?: unknown) => buildRootStackTargetHref('Auth', entry)
  for (const href of [auth(), auth({ screen: 'Nowhere' }), buildRootStackTargetHref('Elsewhere')]) {
    expect(href).toBe('/(tabs)/home')
  }
  const course: AuthRouteParams = { screen: 'Course', params: { screen: 'LessonContent' } }
  expect(auth(course)).toMatchObject({ pathname: '/(tabs)/story' })
  expect(payloadOf(auth(course))).toBe(course)
  expect(
    auth({ screen: 'Me', params: { screen: 'ReviewSession', hideTabBar: true, initial: false } }),
  ).toEqual({
    pathname: '/(tabs)/me/review-session',
    params: { screen: 'ReviewSession', hideTabBar: 'true', initial: 'false' },
  })
  expect(auth({ screen: 'Library' })).toBe('/(tabs)/library')
})
