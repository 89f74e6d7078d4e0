/*
 * Checks how the episode graph is judged, where an ending leads, what an episode teaches and who
 * leads it. Small dramas from the test helpers are changed in one or two places, and each table
 * row names the change and the result it must have. The codes are compared as ordered lists, so
 * the order in which the graph code runs its checks is part of what is tested.
 */
import type { DramaRuntimeEpisode, DramaRuntimePayload } from '../types'
import {
  classifyDramaRuntimeEpisodeGraph,
  collectDramaEpisodeLearningItemIds,
  findLead,
  resolveEpisodeRuntimeTerminalRouteOutcome,
} from './episodeGraph'
import { asks, choice, cutsTo, drama, ending, ends, episode, jump, says, segment, turn } from './testDramas'

const last = segment('b', { decisions: [ends()] })
/**
 * The sound drama that most rows start from: a cuts to b, and b ends.
 */
const whole = [segment('a', { decisions: [cutsTo('b')] }), last]
const withEpisode = (more: Partial<DramaRuntimeEpisode>) =>
  drama(whole, { episodes: [episode('e1', ['a', 'b'], more)] })
/**
 * A single segment with one ending, so the route alone decides the result.
 */
const endingOn = (route: Parameters<typeof ends>[1]) =>
  drama([segment('a', { decisions: [ends(5000, route)] })])

// Each row gives a name, the drama, the requested episode, the status and the issue codes. The
// withdrawn drama has an episode with a blank title, yet no title code is expected, because an
// unpublished episode isn't looked into further. The segment that only repeats itself counts as a
// leaf, and its episodeEndings don't stand in for a choice that ends.
test.each<[string, DramaRuntimePayload, string | undefined, string, string[]]>([
  ['a whole episode', drama(whole), ' e1 ', 'playable', []],
  ['an episode that the drama lacks', drama(whole), 'e9', 'blocked', ['episode_not_found']],
  ['a drama from before episodes', drama([segment('a')], { schemaVersion: 1 }), undefined, 'playable', []],
  ['an episode of such a drama', drama(whole, { schemaVersion: 1 }), 'e9', 'playable', []],
  ['an episode of a drama that lists none', drama(whole, { episodes: [] }), 'e9', 'playable', []],
  [
    'a coming drama',
    drama(whole, { availabilityStatus: 'coming_soon' }),
    'e1',
    'coming_soon',
    ['drama_availability'],
  ],
  [
    'a coming episode of a withdrawn drama',
    { ...withEpisode({ availabilityStatus: 'coming_soon', title: '' }), availabilityStatus: 'draft' },
    'e1',
    'blocked',
    ['drama_availability', 'episode_availability'],
  ],
  ['no start', drama(whole, { startSegmentKey: ' ' }), undefined, 'blocked', ['first_episode']],
  [
    'a segment twice',
    withEpisode({ segmentKeys: ['a', 'b', 'b'] }),
    'e1',
    'blocked',
    ['duplicate_segment_assignment'],
  ],
  [
    'an empty episode',
    drama(whole, { episodes: [episode('e1', ['a', 'b']), episode('e2', [], { title: ' ' })] }),
    'e2',
    'coming_soon',
    ['title', 'no_segments'],
  ],
  [
    'a foreign root and a missing segment',
    withEpisode({ rootSegmentKey: 'x', segmentKeys: ['a', 'b', 'c'] }),
    'e1',
    'coming_soon',
    ['root_segment', 'missing_segments'],
  ],
  [
    'a segment that only repeats itself',
    drama([segment('a', { decisions: [cutsTo('a')], episodeEndings: [{ status: 'complete' }] })]),
    'e1',
    'coming_soon',
    ['missing_terminal_route'],
  ],
  [
    'an ending that is not linked',
    endingOn({ type: 'ending', terminalRoute: { status: 'pending_link' } }),
    'e1',
    'coming_soon',
    ['missing_terminal_route'],
  ],
  ['an episode that follows itself', endingOn(ending('e1')), 'e1', 'blocked', ['invalid_next_episode']],
  ['an unknown next episode', endingOn(ending('e9')), 'e1', 'blocked', ['invalid_next_episode']],
])('%s', (_, payload, episodeId, status, codes) => {
  const found = classifyDramaRuntimeEpisodeGraph({ payload, episodeId })
  expect([found.status, found.issues.map(({ code }) => code)]).toEqual([status, codes])
})

// The row gives what is changed in e2, the id that the ending names and the outcome. Sharing
// segment a gives it two owners, which is more than unfinished work, so the outcome is unresolved
// and not coming_soon.
test.each<[string, Partial<DramaRuntimeEpisode>, string, string]>([
  ['is ready', {}, 'e2', 'next_episode'],
  ['is announced', { availabilityStatus: 'coming_soon' }, 'e2', 'coming_soon'],
  ['has no title yet', { title: '' }, 'e2', 'coming_soon'],
  ['shares a segment', { segmentKeys: ['a', 'b'] }, 'e2', 'unresolved'],
  ['is unknown', {}, 'e9', 'unresolved'],
  ['has no id', {}, ' ', 'unresolved'],
])('an ending whose next episode %s', (_, next, nextId, type) => {
  // Here e1 holds only a, whose cut to b leaves the episode, so e1 itself has no ending. That
  // doesn't disturb the outcome, since only the next episode's own segments are checked.
  const payload = drama(whole, { episodes: [episode('e1', ['a']), episode('e2', ['b'], next)] })
  expect(resolveEpisodeRuntimeTerminalRouteOutcome({ payload, route: ending(nextId) }).type).toBe(type)
})

test('an episode teaches what stands on any of its branches, each thing once', () => {
  // The padded id must fall together with the caption's hello, and the empty one must vanish.
  const first = segment('a', {
    captions: [says('hello', 0, 1)],
    userTurns: [turn('thanks', 2)],
    decisions: [asks(3, choice('yes', jump('a'), { learningItemIds: [' hello ', 'yes', ''] }))],
  })
  // Stands in e2, so its item must not show up for e1.
  const other = segment('b', { captions: [says('later', 0, 1)] })
  const payload = drama([first, other], { episodes: [episode('e1', ['a']), episode('e2', ['b'])] })
  expect(collectDramaEpisodeLearningItemIds(payload, 'e1')).toEqual(['hello', 'thanks', 'yes'])
})

test('who has most to say leads an episode, if they belong to the cast', () => {
  // Makes one caption for each name, so a name that is given three times has three lines.
  const speak = (...names: string[]) =>
    names.map((speakerName, place) => ({ ...says(`line-${place}`, place, place + 1), speakerName }))
  const segments = [
    segment('a', { captions: speak('Vezid', 'Grandma', 'Grandma', 'Grandma') }),
    segment('b', { captions: speak('Zuduz', 'Zuduz') }),
    segment('c', { captions: speak('Grandma') }),
  ]
  const payload = drama(segments, {
    episodes: [episode('e1', ['a']), episode('e2', ['a', 'b']), episode('e3', ['c'])],
  })
  // In e1 the grandmother has three lines against one but is not in the cast, so do_min leads; e3
  // has only her and gives undefined. With null all segments count, and min_ji wins with two lines
  // against one.
  expect(['e1', 'e2', 'e3', null].map((id) => findLead(payload, id))).toEqual([
    'do_min',
    'min_ji',
    undefined,
    'min_ji',
  ])
})
