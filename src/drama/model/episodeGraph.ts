/*
 * Judges whether a drama's episodes can be played to an end, and answers the questions that come
 * up during play: which route a choice may take, what an ending leads to and which segment
 * follows. The checks gather issues in a fixed order, and the status is then read from their
 * codes, so a new code has to be sorted into unfinished or blocking. Payloads with a schema
 * version below 2 skip the episode checks and are treated as one story. Other helpers collect what
 * an episode teaches and find its lead from the same segments.
 */
import { DRAMA_CAST } from '../dramaCast'
import type {
  DramaChoice,
  DramaChoiceRoute,
  DramaDecision,
  DramaEndingRoute,
  DramaRuntimeEpisode,
  DramaRuntimePayload,
  DramaRuntimeSegment,
  DramaTerminalRoute,
} from '../types'

export type DramaRuntimeReadinessStatus = 'playable' | 'coming_soon' | 'blocked'

/** What only means that an episode isn't finished yet. */
const UNFINISHED = [
  'title',
  'no_segments',
  'root_segment',
  'missing_segments',
  'missing_terminal_route',
] as const

/**
 * The unfinished codes come from the list above, so a code that is added there belongs to this
 * type by itself.
 */
export type DramaRuntimeIssue = {
  code:
    | (typeof UNFINISHED)[number]
    | 'drama_availability'
    | 'episode_availability'
    | 'episode_not_found'
    | 'first_episode'
    | 'duplicate_segment_assignment'
    | 'invalid_next_episode'
  message: string
  episodeId?: string
  segmentKeys?: string[]
}

type DramaRuntimeReadiness = { status: DramaRuntimeReadinessStatus; issues: DramaRuntimeIssue[] }

/**
 * Carries the whole result, but its message is that of the first issue, so the order of the checks
 * decides what is shown.
 */
export class DramaRuntimeReadinessError extends Error {
  override name = 'DramaRuntimeReadinessError'
  readonly status: DramaRuntimeReadinessStatus
  readonly issues: DramaRuntimeIssue[]
  constructor({ status, issues }: DramaRuntimeReadiness) {
    super(issues[0]?.message ?? `Drama runtime is ${status}`)
    this.status = status
    this.issues = issues
  }
}

export type DramaTerminalRouteOutcome =
  { type: 'drama_complete' | 'unresolved' } | { type: 'next_episode' | 'coming_soon'; nextEpisodeId: string }

type Request = { payload: DramaRuntimePayload; episodeId?: string | null }

const isPublished = ({ availabilityStatus }: { availabilityStatus: string }) =>
  availabilityStatus === 'published'

/**
 * Compares ids exactly, so callers trim a requested id before they ask.
 */
export const findEpisode = (payload: DramaRuntimePayload, episodeId: string | null | undefined) =>
  payload.episodes.find((episode) => episode.episodeId === episodeId) ?? null

export const findSegment = (segments: DramaRuntimeSegment[], segmentKey: string) =>
  segments.find((segment) => segment.segmentKey === segmentKey) ?? null

const routesOf = (segment: DramaRuntimeSegment) =>
  segment.decisions.flatMap(({ choices }) => choices.map(({ route }) => route))

/**
 * The empty list makes flatMap drop jumps, resumes and endings without a terminal route.
 */
const terminalRoutesOf = (segment: DramaRuntimeSegment) =>
  routesOf(segment).flatMap((route) => (route.type === 'ending' && route.terminalRoute) || [])

/**
 * A blank id counts as none, and an id is ignored unless the status is next_episode_id.
 */
const nextEpisodeIdOf = (terminal: DramaTerminalRoute) =>
  (terminal.status === 'next_episode_id' && terminal.nextEpisodeId?.trim()) || null

/**
 * A pending_link is never usable, even if it has an id.
 */
const isUsable = (terminal: DramaTerminalRoute) =>
  terminal.status === 'complete' || nextEpisodeIdOf(terminal) !== null

/** Whether the drama is played episode by episode; else it is one story from its start segment. */
export function hasEpisodeFirstRuntimeGraphMetadata({ payload, episodeId }: Request): boolean {
  if (payload.schemaVersion < 2) return false
  // For a requested episode it is enough that it exists; the fields below matter only when the
  // whole drama is asked about.
  if (episodeId?.trim()) return findEpisode(payload, episodeId.trim()) !== null
  return payload.episodes.some(
    (episode) =>
      episode.rootSegmentKey.trim() ||
      episode.segmentKeys.length ||
      episode.endingRoutes?.length ||
      episode.mediaMode === 'episode_asset' ||
      episode.media ||
      episode.segmentTimeline?.length,
  )
}

/** A leaf has no choice that leads on to another segment of its episode: only there may the episode end. */
export function isEpisodeLeafSegment(segment: DramaRuntimeSegment, { segmentKeys }: DramaRuntimeEpisode) {
  // A jump back to the same segment or out of the episode doesn't lead on, so a segment with only
  // such jumps is still a leaf and needs an ending.
  const leadsOn = (route: DramaChoiceRoute) =>
    route.type === 'jump_segment' &&
    route.targetSegmentKey !== segment.segmentKey &&
    segmentKeys.includes(route.targetSegmentKey)
  return segmentKeys.includes(segment.segmentKey) && !routesOf(segment).some(leadsOn)
}

function findInvalidNextEpisodes(
  payload: DramaRuntimePayload,
  episode: DramaRuntimeEpisode,
  segments: DramaRuntimeSegment[],
): string[] {
  const terminals = [
    ...(episode.endingRoutes ?? []),
    ...segments.flatMap((segment) => [...(segment.episodeEndings ?? []), ...terminalRoutesOf(segment)]),
  ]
  // A next episode that the payload lacks is accepted if one of the routes with its id describes
  // it.
  const isDescribed = (id: string) => terminals.some((one) => nextEpisodeIdOf(one) === id && one.nextEpisode)
  // Each id is reported once. The episode's own id is invalid even though it can be found, since
  // the episode would follow itself.
  return [...new Set(terminals.flatMap((terminal) => nextEpisodeIdOf(terminal) ?? []))].filter(
    (id) => id === episode.episodeId || (!findEpisode(payload, id) && !isDescribed(id)),
  )
}

function checkEpisode(payload: DramaRuntimePayload, episode: DramaRuntimeEpisode): DramaRuntimeIssue[] {
  const { episodeId, segmentKeys, rootSegmentKey } = episode
  const issues: DramaRuntimeIssue[] = []
  const add = (code: DramaRuntimeIssue['code'], message: string, keys: string[] = []) =>
    issues.push({ code, message, episodeId, ...(keys.length > 0 && { segmentKeys: keys }) })

  if (!episode.title.trim()) add('title', `Episode ${episodeId} is missing a title`)
  if (segmentKeys.length === 0) {
    add('no_segments', `Episode ${episodeId} has no assigned segments`)
    // Without segments the checks below would only repeat the same gap as a missing root.
    return issues
  }
  if (!segmentKeys.includes(rootSegmentKey)) {
    const message = `Episode ${episodeId} root segment is not assigned to the episode`
    add('root_segment', message, rootSegmentKey.trim() ? [rootSegmentKey] : [])
  }
  const missing = segmentKeys.filter((key) => !findSegment(payload.segments, key))
  if (missing.length > 0) {
    add('missing_segments', `Episode ${episodeId} references missing runtime segments`, missing)
  }
  // Missing segments were reported above and are left out here, so the remaining ones are still
  // checked.
  const segments = segmentKeys.flatMap((key) => findSegment(payload.segments, key) ?? [])
  for (const segment of segments) {
    // One usable ending among the choices is enough for a leaf. The episode's endingRoutes and the
    // segment's episodeEndings don't count here, though their next episodes are checked below.
    if (!isEpisodeLeafSegment(segment, episode) || terminalRoutesOf(segment).some(isUsable)) continue
    const message = `Leaf segment ${segment.segmentKey} needs terminal route status complete or next_episode_id`
    add('missing_terminal_route', message, [segment.segmentKey])
  }
  const invalid = findInvalidNextEpisodes(payload, episode, segments)
  if (invalid.length > 0) {
    add('invalid_next_episode', `next episode must exist in this drama: ${invalid.join(', ')}`)
  }
  return issues
}

function checkAssignments(payload: DramaRuntimePayload): DramaRuntimeIssue[] {
  // Only published episodes can own a segment, so one that is still to come may list a segment
  // without a conflict.
  const published = payload.episodes.filter(isPublished)
  const issues: DramaRuntimeIssue[] = []
  const start = payload.startSegmentKey.trim()
  // Exactly one published episode must hold the start: with none there is nowhere to begin, and
  // with two the beginning is ambiguous.
  if (!start || published.filter(({ segmentKeys }) => segmentKeys.includes(start)).length !== 1) {
    issues.push({
      code: 'first_episode',
      message: `Episode-first runtime must identify exactly one first episode from startSegmentKey ${start || 'blank'}`,
      ...(start && { segmentKeys: [start] }),
    })
  }
  const owners = new Map<string, string[]>()
  for (const { episodeId, segmentKeys } of published) {
    // An episode that lists a key twice is entered twice, so a repeat within one episode is
    // reported as well: a, b, b gives b two entries.
    for (const key of segmentKeys) owners.set(key, [...(owners.get(key) ?? []), episodeId])
  }
  for (const [key, episodeIds] of owners) {
    if (episodeIds.length < 2) continue
    issues.push({
      code: 'duplicate_segment_assignment',
      message: `Segment ${key} is assigned to multiple episodes: ${episodeIds.join(', ')}`,
      episodeId: episodeIds[0],
      segmentKeys: [key],
    })
  }
  return issues
}

function findIssues({ payload, episodeId: given }: Request): DramaRuntimeIssue[] {
  // Such a drama has no episodes to check, so even an unknown episode id raises no issue.
  if (payload.schemaVersion < 2 || payload.episodes.length === 0) return []
  const episodeId = given?.trim()
  const requested = findEpisode(payload, episodeId)
  if (episodeId && !requested) {
    const message = `Episode ${episodeId} is not present in the runtime payload`
    return [{ code: 'episode_not_found', message, episodeId }]
  }
  if (!hasEpisodeFirstRuntimeGraphMetadata({ payload, episodeId })) return []

  // An unpublished drama doesn't stop the checks, so its other issues are listed too.
  const issues: DramaRuntimeIssue[] = isPublished(payload)
    ? []
    : [{ code: 'drama_availability', message: `Drama ${payload.dramaId} is not published` }]
  if (requested && !isPublished(requested)) {
    const message = `Episode ${episodeId} is not published`
    // An unpublished episode isn't looked into further: its gaps are to be expected.
    return [...issues, { code: 'episode_availability', message, episodeId }]
  }
  const episodes = requested ? [requested] : payload.episodes.filter(isPublished)
  // The assignments are checked for the whole drama even if one episode was requested, so a
  // conflict between two others blocks this one too.
  return [...issues, ...checkAssignments(payload), ...episodes.flatMap((one) => checkEpisode(payload, one))]
}

const isUnfinished = ({ code }: DramaRuntimeIssue) => UNFINISHED.some((one) => one === code)

/** Whether the episode, or without one the whole drama, can be played to an end. */
export function classifyDramaRuntimeEpisodeGraph(request: Request): DramaRuntimeReadiness {
  const issues = findIssues(request)
  // An unpublished drama counts as coming only if its status says so, and a draft blocks. An
  // unpublished episode counts as coming whatever its status is.
  const isComing = (issue: DramaRuntimeIssue) =>
    issue.code === 'drama_availability'
      ? request.payload.availabilityStatus === 'coming_soon'
      : issue.code === 'episode_availability' || isUnfinished(issue)
  return {
    status: issues.length === 0 ? 'playable' : issues.every(isComing) ? 'coming_soon' : 'blocked',
    issues,
  }
}

/** The route to take, or null when it leads out of the episode. */
export function resolveEpisodeScopedChoiceRoute({
  segment,
  episode,
  route,
}: {
  segment: DramaRuntimeSegment
  episode: DramaRuntimeEpisode | null
  route: DramaChoiceRoute
}): DramaChoiceRoute | null {
  if (route.type === 'resume') return route
  if (route.type === 'jump_segment') {
    // Without an episode any jump is allowed, as the drama is then one story.
    return !episode || episode.segmentKeys.includes(route.targetSegmentKey) ? route : null
  }
  const { terminalRoute } = route
  // A bare ending ends a drama that is one whole, but within an episode it doesn't say what
  // follows, so it is refused.
  if (!terminalRoute) return episode ? null : route
  if (!isUsable(terminalRoute) || (episode && !isEpisodeLeafSegment(segment, episode))) return null
  // The copy has a trimmed id, or null when the status is complete, so a stale id can't travel
  // along.
  return {
    type: 'ending',
    terminalRoute: { ...terminalRoute, nextEpisodeId: nextEpisodeIdOf(terminalRoute) },
  }
}

/** What an ending leads to. */
export function resolveEpisodeRuntimeTerminalRouteOutcome({
  payload,
  route: { terminalRoute },
}: {
  payload: DramaRuntimePayload
  route: DramaEndingRoute
}): DramaTerminalRouteOutcome {
  // An ending without a terminal route also completes the drama; a pending_link goes on and turns
  // out unresolved below.
  if (!terminalRoute || terminalRoute.status === 'complete') return { type: 'drama_complete' }
  const nextEpisodeId = nextEpisodeIdOf(terminalRoute)
  if (!nextEpisodeId) return { type: 'unresolved' }
  const next = { type: 'next_episode', nextEpisodeId } as const
  const coming = { type: 'coming_soon', nextEpisodeId } as const

  const told = terminalRoute.nextEpisode
  const statuses = told ? [told.availabilityStatus, told.publishStatus, told.readinessStatus] : []
  // If the route describes its next episode, all three statuses have to be published, and one that
  // is absent counts as not yet. Without a description the list is empty and the payload decides.
  if (statuses.some((status) => status !== 'published')) return coming
  if (payload.schemaVersion < 2) return next
  const episode = findEpisode(payload, nextEpisodeId)
  // An episode outside the payload can be followed only if the route has described it as
  // published.
  if (!episode) return told ? next : { type: 'unresolved' }
  if (!isPublished(episode)) return coming
  const issues = findIssues({ payload, episodeId: nextEpisodeId })
  if (issues.length === 0) return next
  // Stricter than the classification above: an unpublished drama isn't unfinished work, so the
  // outcome is unresolved even if the drama is announced.
  return issues.every(isUnfinished) ? coming : { type: 'unresolved' }
}

/** What follows a segment that ends without a decision. */
export function resolveNextSegmentKey(
  episode: DramaRuntimeEpisode | null,
  segmentKey: string,
): string | null {
  const index = episode?.segmentKeys.indexOf(segmentKey) ?? -1
  // The check for a negative index keeps an unknown segment from leading to the first one, as -1 +
  // 1 is 0. The last segment gives null.
  return index < 0 ? null : (episode?.segmentKeys[index + 1] ?? null)
}

const onlyChoiceOf = ({ choices }: DramaDecision) => (choices.length === 1 ? choices[0] : undefined)

/** The choice that is taken without asking: a cut to the next scene, or the end. */
export function resolveAutomaticNoChoice(decision: DramaDecision): DramaChoice | null {
  const choice = onlyChoiceOf(decision)
  if (!choice) return null
  const { choiceKey, route } = choice
  // Key and route must both fit, so an ordinary single choice is still shown to the learner.
  const isCut = choiceKey === 'no_choice' && route.type === 'jump_segment'
  const isEnd = choiceKey === '__episode_terminal_route__' && route.type === 'ending' && route.terminalRoute
  return isCut || isEnd ? choice : null
}

/** The choice that is said without being picked first. */
export function resolveSinglePracticeChoice(decision: DramaDecision): DramaChoice | null {
  const choice = onlyChoiceOf(decision)
  // Practice is the default: only an explicit false turns it off. Without a recording there is
  // nothing to practise with, so the choice is then not returned.
  if (!choice || choice.requiresPractice === false || choice.route.type !== 'jump_segment') return null
  return choice.audioUrl || choice.slowAudioUrl ? choice : null
}

/** The episode in which a drama begins. */
export function resolvePayloadEpisodeId(payload: DramaRuntimePayload): string | null {
  const start = payload.startSegmentKey.trim()
  if (payload.schemaVersion < 2 || !start) return null
  // Takes the first episode that holds the start, whether it is published or not.
  return payload.episodes.find(({ segmentKeys }) => segmentKeys.includes(start))?.episodeId ?? null
}

/** Without an episode the drama is one whole. */
function getEpisodeSegments(payload: DramaRuntimePayload, episodeId: string | null) {
  if (episodeId === null) return payload.segments
  const episode = findEpisode(payload, episodeId)
  if (!episode) return []
  const timed = (episode.segmentTimeline ?? []).map(({ segmentKey }) => segmentKey)
  // Keys from the timeline and the root are added, so a segment that is named only there still
  // counts. The set keeps a segment from being taken twice, and the result follows the order of
  // the payload.
  const keys = new Set([...episode.segmentKeys, ...timed, episode.rootSegmentKey].map((key) => key.trim()))
  return payload.segments.filter(({ segmentKey }) => keys.has(segmentKey))
}

/** Everything that an episode, or a drama that is one whole, teaches on all its branches. */
export function collectDramaEpisodeLearningItemIds(
  payload: DramaRuntimePayload,
  episodeId: string | null,
): string[] {
  // Goes segment by segment: captions, then user turns, then each decision before its choices. The
  // first place where an id occurs sets its position.
  const ids = getEpisodeSegments(payload, episodeId)
    .flatMap(({ captions, userTurns, decisions }) => [
      ...captions,
      ...userTurns,
      ...decisions.flatMap((decision) => [decision, ...decision.choices]),
    ])
    .flatMap(({ learningItemIds }) => learningItemIds ?? [])
  // Trimming comes before the set, so that ' hello ' and 'hello' become one; blank ids are dropped
  // last.
  return [...new Set(ids.map((id) => id.trim()))].filter(Boolean)
}

/** The key of the character who has most to say in an episode. */
export function findLead(payload: DramaRuntimePayload, episodeId: string | null): string | undefined {
  const speakers = getEpisodeSegments(payload, episodeId).flatMap(({ captions }) =>
    captions.map(({ speakerName }) => speakerName),
  )
  // Names must match the cast exactly, so lines of other speakers count for nobody.
  const cast = DRAMA_CAST.map(({ characterKey, name }) => ({
    characterKey,
    lines: speakers.filter((speaker) => speaker === name).length,
  }))
  // Characters without a line are dropped, so an episode where none of the cast speaks gives
  // undefined. The sort is stable: on a tie the one who stands first in the cast leads.
  return cast.filter(({ lines }) => lines > 0).sort((a, b) => b.lines - a.lines)[0]?.characterKey
}
