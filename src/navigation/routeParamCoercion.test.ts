/*
 * Checks the screen coercers from both sides: what they take from a registered payload and what
 * they read from the texts of an address. The last test joins them with `buildHref`, so that
 * whatever a screen is opened with arrives.
 */
import { buildHref } from './buildHref'
import * as coercion from './routeParamCoercion'
import {
  coerceCourseItemCompletionParams,
  coerceCourseOverviewParams,
  coerceLessonContentParams,
  coerceLibraryCourseOverviewParams,
  coerceTeachingCompletionParams,
  coerceVideoSimulationParams,
} from './routeParamCoercion'
import { registerRoutePayload } from './routePayloadRegistry'
import { libraryPaths, storyPaths } from './screenPaths'

/**
 * The lesson id 'text' lies beside the payload, so a result shows which of the two was read.
 */
const withPayload = (payload: unknown) => ({ payloadId: registerRoutePayload(payload), lessonId: 'text' })

test('a payload comes first, however deep the screen is named in it', () => {
  const params = { lessonId: 'l1', preloadedLessonData: {} }
  const nested = { screen: 'Story', params: { screen: 'LessonContent', params } }
  for (const payload of [params, nested]) {
    // `toBe` asks for the same object: the payload's parameters are neither copied nor merged with
    // the address.
    expect(coerceLessonContentParams(withPayload(payload))).toBe(params)
  }
})

test.each([[{ screen: 'LessonContent' }], ['text'], [undefined]])(
  'without parameters in the payload %j the address counts',
  (payload) => {
    expect(coerceLessonContentParams(withPayload(payload))).toMatchObject({
      lessonId: 'text',
      lessonNumber: 1,
    })
  },
)

// An empty text reads as 0, not as missing, so the default 1 doesn't apply. Of a repeated
// parameter the first value counts.
test.each([
  ['3', 3],
  [['4', '5'], 4],
  ['abc', 1],
  ['', 0],
  ['Infinity', 1],
  [undefined, 1],
])('lesson number %j reads %i', (lessonNumber, expected) => {
  expect(coerceLessonContentParams({ lessonNumber }).lessonNumber).toBe(expected)
})

// The same text may be valid for one screen and not for another: 'StoryHome' is in the lesson's
// list but not in that of the completion screen. Flags are case-sensitive.
test('values outside a closed list are dropped', () => {
  expect(coerceLessonContentParams({ returnTo: 'StoryHome' }).returnTo).toBe('StoryHome')
  expect(coerceCourseItemCompletionParams({ returnTo: 'StoryHome' }).returnTo).toBeUndefined()
  expect(coerceCourseItemCompletionParams({ isCourseCompleted: 'TRUE' }).isCourseCompleted).toBeUndefined()
  // The lesson takes only 'scene' here, while the simulation reads any text.
  const raw = { sourceCourseItemDomainType: 'episode' }
  expect(coerceLessonContentParams(raw).sourceCourseItemDomainType).toBeUndefined()
  expect(coerceVideoSimulationParams(raw).sourceCourseItemDomainType).toBe('episode')
})

test('defaults differ by screen', () => {
  expect(coerceCourseOverviewParams({})).toMatchObject({ courseId: undefined, categoryId: null })
  expect(coerceLibraryCourseOverviewParams({}).courseId).toBe('')
  expect(coerceTeachingCompletionParams({ videoId: 'v', sceneId: 's' }).simulationParams).toMatchObject({
    videoId: 'v',
    sceneId: 's',
  })
})

type Coercer = (raw: object) => object
/**
 * Pairs screens with coercers by name, so a new coercer named in this pattern is tested without
 * further work. Screens without one are skipped.
 */
const readers = [...Object.entries(storyPaths), ...Object.entries(libraryPaths)].flatMap(([name, path]) => {
  const read = (coercion as unknown as Record<string, Coercer | undefined>)[`coerce${name}Params`]
  return read ? [{ name, path, read }] : []
})

test.each(readers)('$name at $path gets every parameter that it was opened with', ({ path, read }) => {
  // No field table lists `unheardOf`, so it can arrive only by a payload. That proves that the
  // address builder notices what a screen wouldn't read.
  const params = { sceneId: 's', returnLibraryTab: 'voca', thumbnailUrl: 'https://picture', unheardOf: 'x' }
  const address = buildHref(path, params) as { params: object }
  expect(read(address.params)).toMatchObject(params)
})
