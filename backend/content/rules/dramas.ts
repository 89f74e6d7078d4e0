import type { Row } from '../../database'
import type { Rule } from '../checkContent'
import { lackingLanguages, mediaPath, record, records, text, texts } from './values'

/** A published episode plays only when its graph is sound; one gap and it shows as "coming soon". */

const isPublished = (row: Row) =>
  row.availabilityStatus === 'published' || row.availability_status === 'published'

const routesOf = (segment: Row): Row[] =>
  records(segment.decisions).flatMap((decision) =>
    records(decision.choices).map((choice) => record(choice.route)),
  )

const endingOf = (route: Row): { status: string; next: string } => {
  const terminal = record(route.terminalRoute)
  return { status: text(terminal.status), next: text(terminal.nextEpisodeId) }
}

function* segmentFaults(episode: Row, key: string, segment: Row, episodeIds: Set<string>): Generator<string> {
  const own = new Set(texts(episode.segmentKeys))
  const routes = routesOf(segment)
  const endings = routes.filter((route) => route.type === 'ending').map(endingOf)
  const goesOn = routes.some(
    (route) =>
      route.type === 'jump_segment' &&
      route.targetSegmentKey !== key &&
      own.has(text(route.targetSegmentKey)),
  )
  const usable = endings.some(
    ({ status, next }) => status === 'complete' || (status === 'next_episode_id' && next),
  )
  if (goesOn && endings.length > 0) yield `segment ${key} both ends the episode and jumps onwards`
  if (!goesOn && !usable) yield `segment ${key} neither jumps onwards nor has an ending choice`
  for (const route of routes) {
    if (route.type === 'jump_segment' && !own.has(text(route.targetSegmentKey))) {
      yield `segment ${key} jumps out of the episode, to ${route.targetSegmentKey}`
    }
  }
  for (const { status, next } of endings) {
    if (status === 'next_episode_id' && (next === episode.episodeId || !episodeIds.has(next))) {
      yield `segment ${key} leads to "${next}", which is no other episode of this drama`
    }
  }
  const timeline = records(episode.segmentTimeline).find((entry) => entry.segmentKey === key)
  const length = timeline
    ? Number(timeline.endMs) - Number(timeline.startMs)
    : Number(record(segment.media).durationMs)
  if (!(length > 0)) yield `segment ${key} has no length`
  const late = records(segment.decisions).find((decision) => Number(decision.timeMs) > length)
  if (late) yield `decision ${late.decisionKey} comes after the end of segment ${key}`
}

function* episodeFaults(
  episode: Row,
  segments: Map<string, Row>,
  episodeIds: Set<string>,
): Generator<string> {
  const keys = texts(episode.segmentKeys)
  if (text(episode.title) === '') yield 'has no title'
  if (keys.length === 0) yield 'has no segments'
  else if (!keys.includes(text(episode.rootSegmentKey))) yield 'begins with a segment that is not its own'
  for (const key of keys) {
    const segment = segments.get(key)
    if (segment) yield* segmentFaults(episode, key, segment, episodeIds)
    else yield `names the missing segment ${key}`
  }
}

const soundGraphs: Rule = ({ rows, report }) => {
  for (const drama of rows('dramas')) {
    const runtime = record(drama.runtime)
    if (!isPublished(drama)) continue
    const episodes = records(runtime.episodes)
    const published = episodes.filter(isPublished)
    const segments = new Map(records(runtime.segments).map((segment) => [text(segment.segmentKey), segment]))
    const ids = new Set(episodes.map((episode) => text(episode.episodeId)))
    const used = published.flatMap((episode) => texts(episode.segmentKeys))
    for (const key of new Set(used.filter((key, index) => used.indexOf(key) !== index))) {
      report('dramas', drama, `segment ${key} belongs to two episodes`)
    }
    if (used.filter((key) => key === runtime.startSegmentKey).length !== 1) {
      report('dramas', drama, '"startSegmentKey" must lie in exactly one published episode')
    }
    for (const episode of published) {
      for (const fault of episodeFaults(episode, segments, ids)) {
        report('dramas', drama, `episode ${episode.episodeId} ${fault}`)
      }
    }
  }
}

const sameStory: Rule = ({ has, rows, report }) => {
  if (!has('dramas', 'drama_episodes')) return
  for (const drama of rows('dramas')) {
    const runtime = record(drama.runtime)
    if (Object.keys(runtime).length === 0) {
      if (isPublished(drama)) report('dramas', drama, 'is published without a "runtime"')
      continue
    }
    for (const [column, field] of [
      ['id', 'dramaId'],
      ['title', 'title'],
      ['availability_status', 'availabilityStatus'],
    ] as const) {
      if (drama[column] !== runtime[field])
        report('dramas', drama, `"${column}" and runtime "${field}" differ`)
    }
    const stored = new Map(
      rows('drama_episodes')
        .filter((episode) => episode.drama_id === drama.id)
        .map((episode) => [text(episode.id), episode]),
    )
    const told = records(runtime.episodes)
    for (const episode of told) {
      const row = stored.get(text(episode.episodeId))
      if (!row) report('dramas', drama, `episode ${episode.episodeId} has no row in drama_episodes`)
      else if (row.title !== episode.title || row.availability_status !== episode.availabilityStatus) {
        report('drama_episodes', row, 'title or availability differ from the runtime')
      }
    }
    if (stored.size > told.length) report('dramas', drama, 'its runtime lacks an episode of drama_episodes')
  }
}

const languageMaps: Rule = ({ rows, report }) => {
  for (const table of ['dramas', 'drama_episodes']) {
    for (const row of rows(table)) {
      if (row.title_i18n === null || row.description_i18n === null) {
        report(table, row, 'a language map without texts must be {}, not null')
      }
    }
  }
}

/** Every field of a document, however deep, with the way to it. */
function* fieldsOf(value: unknown, way = ''): Generator<{ name: string; value: unknown; way: string }> {
  if (typeof value !== 'object' || value === null) return
  for (const [name, inner] of Object.entries(value)) {
    const further = way === '' ? name : `${way}.${name}`
    yield { name, value: inner, way: further }
    yield* fieldsOf(inner, further)
  }
}

const mapNames = /(_i18n|I18n)$|^(text|label|prompt|translations)$/

/** A lookup that finds neither the learner's language nor "en" takes whichever text comes first. */
const englishEverywhere: Rule = ({ rows, report }) => {
  for (const table of ['dramas', 'drama_episodes']) {
    for (const row of rows(table)) {
      for (const { name, value, way } of fieldsOf(row)) {
        if (!mapNames.test(name) || Object.keys(record(value)).length === 0) continue
        const lacking = lackingLanguages(value)
        if (lacking.length > 0) report(table, row, `"${way}" has no text for ${lacking.join(', ')}`)
      }
    }
  }
}

const existingMedia: Rule = ({ rows, needFile, readFile }) => {
  for (const drama of rows('dramas')) {
    for (const { name, value } of fieldsOf(drama.runtime)) {
      const file = name.endsWith('Url') && mediaPath(value)
      if (file) needFile('dramas', drama, file)
      if (name !== 'playbackId') continue
      const playlist = `streams/${value}.m3u8`
      needFile('dramas', drama, playlist)
      for (const piece of new Set(readFile(playlist).match(/^[^#:\s]+\.(m4s|mp4|ts)$/gm))) {
        needFile('dramas', drama, `streams/${piece}`)
      }
    }
  }
}

export const dramaRules = [soundGraphs, sameStory, languageMaps, englishEverywhere, existingMedia]
