import { type Href, router } from 'expo-router'
import type { AuthRouteParams } from './authRouteParams'
import { buildHref, getSerializableParams, href, type TextParams } from './buildHref'
import type { DramaEpisodeHrefInput } from './dramaEpisodeHrefInput'
import { registerRoutePayload } from './routePayloadRegistry'

export { getSerializableParams }

type Params = Record<string, unknown>
type RootStackTarget = 'Auth' | 'EnhancedOnboarding' | 'SignupGate' | 'QASandbox'
type StreakShareTab = 'home' | 'library' | 'me' | 'story'

const HOME = '/(tabs)/home'

/** Only the fields that are set, as they are. */
function setFields(fields: Record<string, string | number | null | undefined>): TextParams {
  return Object.fromEntries(
    Object.entries(fields).filter((entry): entry is [string, string | number] => entry[1] != null),
  )
}

export const buildHomeHref = (): Href => href(HOME)
export const buildMainAppHref = buildHomeHref

interface CourseOverviewInput {
  courseId?: string
  categoryId?: string | null
  autoStartCourseItemId?: string
  autoStartCourseId?: string
}

export function buildCourseOverviewHref(input: CourseOverviewInput = {}): Href {
  const { courseId, categoryId, autoStartCourseItemId, autoStartCourseId } = input
  return href('/(tabs)/story', setFields({ courseId, categoryId, autoStartCourseItemId, autoStartCourseId }))
}

interface VideoSimulationInput {
  videoId: string
  source?: string
  sourceCourseId?: string
  sourceCourseItemId?: string
  sceneId?: string
  sourceCourseItemDomainType?: string
}

export function buildVideoSimulationHref(input: VideoSimulationInput): Href {
  const { videoId, source, sourceCourseId, sourceCourseItemId, sceneId, sourceCourseItemDomainType } = input
  return href(
    '/(tabs)/story/video-simulation',
    setFields({ videoId, source, sourceCourseId, sourceCourseItemId, sceneId, sourceCourseItemDomainType }),
  )
}

export function buildDramaEpisodeHref(input: DramaEpisodeHrefInput): Href {
  const { tab, dramaId, episodeId, entryNonce, locale, backTarget, hideExitButtonOnOnboarding } = input
  if (episodeId) {
    const stack = tab === 'home' || tab === 'library' ? tab : 'story'
    return href(
      `/(tabs)/${stack}/drama/[dramaId]/episode/[episodeId]`,
      setFields({
        dramaId,
        episodeId,
        entryNonce,
        locale,
        backTarget,
        hideExitButtonOnOnboarding: hideExitButtonOnOnboarding ? 'true' : undefined,
      }),
    )
  }
  const params = setFields({ dramaId, locale, backTarget, entryNonce })
  if (tab === 'home') return href(HOME, params)
  return href(`/(tabs)/${tab === 'library' ? tab : 'story'}/drama/[dramaId]`, params)
}

export const buildReviewSessionHref = (): Href => href('/(tabs)/me/review-session', { initial: 'false' })

interface ChatSessionInput {
  sessionId?: string
  notificationId?: string
  returnTo?: string
}

export function buildChatSessionHref({ sessionId, notificationId, returnTo }: ChatSessionInput): Href {
  return href('/(tabs)/chat', setFields({ sessionId, notificationId, returnTo }))
}

export const buildChatAfterCallHref = (sessionId: string): Href =>
  href('/(tabs)/chat', { sessionId, cameFromCall: 'true' })

interface ChatCallInput {
  sessionId?: string
  callId?: string
  source?: string
  notificationId?: string
  entryPoint?: string
}

export function buildChatCallHref(input: ChatCallInput): Href {
  const { sessionId, callId, source, notificationId, entryPoint } = input
  return href(
    '/(tabs)/chat',
    setFields({ sessionId, mode: 'call', callId, source, notificationId, entryPoint }),
  )
}

export function buildStreakShareHref({ tab, ...params }: Params & { tab?: StreakShareTab }): Href {
  const stack = tab === 'home' || tab === 'library' || tab === 'me' ? tab : 'story'
  return buildHref(`/(tabs)/${stack}/streak-share`, params)
}

export const buildLessonContentHref = (params: object): Href =>
  buildHref('/(tabs)/story/lesson-content', params)

/** The story home, which leads on to the screen that the entry names. */
export const buildCourseAnchorHref = (entry?: AuthRouteParams): Href =>
  entry ? href('/(tabs)/story', { payloadId: registerRoutePayload(entry) }) : href('/(tabs)/story')

export function buildAuthEntryHref(entry?: AuthRouteParams): Href {
  switch (entry?.screen) {
    case 'Course':
    case 'Story':
      return buildCourseAnchorHref(entry)
    case 'DramaEpisode':
      return buildDramaEpisodeHref(entry.params)
    case 'Me':
      return buildHref(
        entry.params?.screen === 'ReviewSession' ? '/(tabs)/me/review-session' : '/(tabs)/me',
        entry.params,
      )
    case 'Explore':
      return buildHref('/(tabs)/explore', entry.params)
    case 'Library':
      return buildHref('/(tabs)/library', entry.params)
    case 'Chat':
      return buildHref('/(tabs)/chat', entry.params)
    default:
      return buildHomeHref()
  }
}

/** A payload-backed address gets a new payload each time: build it once for each input and keep it. */
export function buildRootStackTargetHref(target: RootStackTarget | (string & {}), params?: unknown): Href {
  switch (target) {
    case 'Auth':
      return buildAuthEntryHref(params as AuthRouteParams | undefined)
    case 'QASandbox':
      return buildHref('/qa-sandbox', params)
    case 'EnhancedOnboarding':
      return buildHref('/onboarding', params)
    case 'SignupGate':
      return buildHref('/signup-gate', params)
    default:
      return buildHomeHref()
  }
}

// Navigators work outside components too: in services and notification handlers.

export const goHome = () => router.replace(buildHomeHref())
export const goToLessonContent = (params: object) => router.push(buildLessonContentHref(params))
export const goToReviewSession = () => router.replace(buildReviewSessionHref())
export const goToChatSession = (input: ChatSessionInput) => router.replace(buildChatSessionHref(input))
export const goToChatCall = (input: ChatCallInput) => router.replace(buildChatCallHref(input))
export const goToCourseOverview = (input?: CourseOverviewInput) => router.push(buildCourseOverviewHref(input))
export const goToVideoSimulation = (input: VideoSimulationInput) =>
  router.push(buildVideoSimulationHref(input))

interface FakeIncomingCallInput {
  sessionId?: string
  callId?: string
  callerName?: string
  characterKey?: string
  source?: string
  entryPoint?: string
}

export function presentFakeIncomingCall(input: FakeIncomingCallInput) {
  const { sessionId, callId, callerName, characterKey, source, entryPoint } = input
  router.push(
    href(
      '/fake-incoming-call',
      setFields({ sessionId, callId, callerName, characterKey, source, entryPoint }),
    ),
  )
}

/**
 * The payload is what the learner has just left, shown behind the gate. On a slow device it is asked for again while it
 * is on its way, and still opens once.
 */
export function openSignupGate(payload?: object) {
  router.navigate(href('/signup-gate', payload && { payloadId: registerRoutePayload(payload) }))
}

export function routeRootStackTarget(target: RootStackTarget | (string & {}), params?: unknown) {
  router.replace(buildRootStackTargetHref(target, params))
}
