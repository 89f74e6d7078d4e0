/*
 * Checks the way of a QA link from its text to the screen it opens: parsing, overrides, the choice
 * between sandbox and tabs, and the sandbox address. The cases run against the real scenario
 * catalogue, so renaming a scenario or changing its target can break them. Token recognition is
 * tested on its own at the end.
 */
import { buildQAScenarioUrlFromRouteParams, parseQAScenarioUrl } from './links'
import { getQASandboxTarget } from './sandboxTargets'
import { applyCourseTargetOverrides, opensInSandbox } from './targets'
import { fingerprintQASessionRefreshToken, getAccessTokenSubject } from './tokens'

const requestOf = (link: string) => parseQAScenarioUrl(`dedevu://qa/${link}`)!

// Extra slashes before the id are swallowed, but one after it becomes part of the id, which then
// matches nothing. `constructor` stands for names that every plain object inherits.
it.each([
  ['dedevu://qa//smoke.login', 'smoke.login'],
  ['dedevu://qa/smoke.login?x=1#y', 'smoke.login'],
  ['dedevu://qa/smoke.login/', undefined],
  ['dedevu://home/smoke.login', undefined],
  ['https://qa/smoke.login', undefined],
  ['dedevu://qa/', undefined],
  ['dedevu://qa/constructor', undefined],
  ['smoke.login', undefined],
])('%s names %s', (url, id) => expect(parseQAScenarioUrl(url)?.scenario.id).toBe(id))

// An empty `category_id` means no category and is kept as null, while an empty `course_id` counts
// as not given. Strict equality also rejects keys that are present but undefined.
it.each([
  ['category_id=null&talking_style=casual', { categoryId: null, talkingStyle: 'casual' }],
  ['category_id=&course_id=', { categoryId: null }],
  ['character_key=a&character_key=b', { characterKey: 'a' }],
  ['talking_style=Casual&other=1', undefined],
])('reads the overrides of %s', (query, overrides) =>
  expect(requestOf(`course.overview?${query}`).overrides).toStrictEqual(overrides),
)

// The plus sign, slash, equals sign and ampersand would be changed or cut off if the query were
// joined without encoding. The `scenario` entry must not come back as a parameter.
it('keeps a token whole on its way through the route', () => {
  const params = {
    scenario: 'review.session',
    access_token: ['a+b/c=&d', 'second'],
    refresh_token: undefined,
  }
  const request = parseQAScenarioUrl(buildQAScenarioUrlFromRouteParams('review.session', params)!)
  expect(request).toStrictEqual({ scenario: requestOf('review.session').scenario, accessToken: 'a+b/c=&d' })
})

// The path steps from the Auth parameters to the course tab's and then to the screen's own. The
// overview ignores `course_id` and the roadmap ignores `category_id`; without a `course_id` the
// roadmap stays wholly as it was.
it.each([
  [
    'course.overview?category_id=null&auto_start_course_item_id=s&course_id=c',
    { categoryId: null, autoStartCourseItemId: 's' },
  ],
  [
    'course.roadmap-simulation?course_id=c&talking_style=casual&category_id=x',
    { courseId: 'c', talkingStyle: 'casual' },
  ],
  ['course.roadmap-simulation?talking_style=casual', { courseId: 'placeholder-course-id' }],
])('%s opens its screen with %j', (link, params) =>
  expect(applyCourseTargetOverrides(requestOf(link)).scenario.target).toHaveProperty(
    'params.params.params',
    params,
  ),
)

// Tokens keep the review session out of the sandbox even with the debug surface, but do not move
// the overview.
it.each([
  ['review.session', false, false],
  ['review.session', true, true],
  ['review.session?access_token=a&refresh_token=r', true, false],
  ['course.flash-card-dev', false, true],
  ['course.overview?access_token=a&refresh_token=r', false, true],
  ['smoke.login', true, false],
  ['onboarding.full', true, false],
])('%s, with the debug surface %s, opens in the sandbox: %s', (link, hasDebugSurface, expected) =>
  expect(opensInSandbox(requestOf(link), hasDebugSurface)).toBe(expected),
)

it.each([
  [{ screen: 'Me', params: { screen: 'ReviewSession' } }, '/(tabs)/me/review-session'],
  [{ screen: 'Me', params: { screen: 'Nowhere' } }, '/(tabs)/me'],
  [{ screen: 'Library', params: { initialTab: 'cardlesson' } }, '/(tabs)/library/tabs/alphabet'],
  [{ screen: 'Library', params: { screen: 'CourseOverview' } }, '/(tabs)/library/course'],
  [{ screen: 'Library', params: { screen: 'LessonContent' } }, '/(tabs)/story/lesson-content'],
  [{ screen: 'Course', params: { screen: 'constructor' } }, '/(tabs)/story'],
  [undefined, undefined],
])('the sandbox draws %j as %s', (target, pathname) =>
  expect(getQASandboxTarget(target)?.pathname).toBe(pathname),
)

it('knows a token again', () => {
  // A fixed value, so that a change to the hash shows up even if it still tells tokens apart.
  expect(fingerprintQASessionRefreshToken('abc')).toBe('refresh:7aigaz')
  // The first subject is chosen for its encoding: `>>>` becomes `Pj4-` and `???` becomes `Pz8_`,
  // so both characters peculiar to base64url have to be translated back.
  const subjects = ['{"sub":"u>>>???"}', '{"sub":1}', '"u"', 'no json'].map((claims) =>
    getAccessTokenSubject(`h.${Buffer.from(claims).toString('base64url')}.s`),
  )
  expect([...subjects, getAccessTokenSubject('h'), getAccessTokenSubject('h.!.s')]).toEqual([
    'u>>>???',
    ...Array(5).fill(null),
  ])
})
