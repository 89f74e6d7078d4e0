/*
 * Turns QA links into requests and route parameters back into links. Parsing looks the id up in
 * the catalogue, then reads tokens and overrides from the query, leaving out whatever was not
 * given. Building does not check the id; an unknown one is turned down when the link is parsed.
 */
import { TALKING_STYLES } from '@/core/records/course'
import { type RawRouteParams, readStringParam } from '@/navigation/routeParamReaders'
import { getQAScenario } from './scenarios'
import { given } from './targets'
import type { QAScenarioOverrides, QAScenarioRequest } from './types'

/** Not `URL`: the phones' script engines treat hosts of custom schemes each in their way. */
const QA_LINK = /^([^:]+):\/\/qa\/+([^?#]*)(?:\?([^#]*))?/

export const toTalkingStyle = (value: unknown) => TALKING_STYLES.find((style) => style === value)

export function parseScenarioOverrides(query: URLSearchParams): QAScenarioOverrides | undefined {
  const filled = (key: string) => query.get(key) || undefined
  // Unlike the other fields, an empty category has a meaning, so only a missing one becomes
  // undefined. `category_id=` and `category_id=null` both give null.
  const category = query.get('category_id') ?? undefined
  const overrides = given({
    characterKey: filled('character_key'),
    characterId: filled('character_id'),
    categoryId: category === '' || category === 'null' ? null : category,
    autoStartCourseId: filled('auto_start_course_id'),
    autoStartCourseItemId: filled('auto_start_course_item_id'),
    courseId: filled('course_id'),
    talkingStyle: toTalkingStyle(query.get('talking_style')),
  })
  return Object.keys(overrides).length > 0 ? overrides : undefined
}

/** Null for whatever is no link to a scenario of the catalogue. */
export function parseQAScenarioUrl(url: string): QAScenarioRequest | null {
  // Without a match every part is missing and the id falls back to an empty one, which the
  // catalogue does not hold, so the result is null.
  const [, scheme, id = '', search] = QA_LINK.exec(url.trim()) ?? []
  const scenario = getQAScenario(id)
  if (scheme?.toLowerCase() !== 'dedevu' || !scenario) return null
  const query = new URLSearchParams(search)
  return {
    scenario,
    ...given({
      accessToken: query.get('access_token') ?? undefined,
      refreshToken: query.get('refresh_token') ?? undefined,
      overrides: parseScenarioOverrides(query),
    }),
  }
}

export function buildQAScenarioUrlFromRouteParams(
  scenarioId: string | undefined,
  params: RawRouteParams,
): string | undefined {
  if (!scenarioId) return undefined
  const query = new URLSearchParams()
  for (const [name, raw] of Object.entries(params)) {
    const value = readStringParam(raw)
    // The scenario is already in the path. Appending through `URLSearchParams` encodes the value,
    // so `a+b` travels as `a%2Bb`.
    if (name !== 'scenario' && value !== undefined) query.append(name, value)
  }
  const search = query.toString()
  return `dedevu://qa/${scenarioId}${search && `?${search}`}`
}
