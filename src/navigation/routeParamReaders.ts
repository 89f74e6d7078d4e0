import { isRecord } from '@/core/isRecord'
import { peekRoutePayload } from './routePayloadRegistry'

export type RawParam = string | string[] | undefined
export type RawRouteParams = Record<string, RawParam>

export const readStringParam = (value: RawParam): string | undefined =>
  Array.isArray(value) ? value[0] : value

export function readNumberParam(value: RawParam): number | undefined {
  const text = readStringParam(value)
  if (text === undefined) return undefined
  const number = Number(text)
  return Number.isFinite(number) ? number : undefined
}

export function readBooleanParam(value: RawParam): boolean | undefined {
  const text = readStringParam(value)
  return text === 'true' ? true : text === 'false' ? false : undefined
}

export const readRoutePayload = (payloadId: RawParam): unknown =>
  peekRoutePayload(readStringParam(payloadId)) ?? undefined

/**
 * A payload is a screen's parameters, or names a screen with `{screen, params}`, level by level.
 * This finds the parameters meant for one screen.
 */
export function getPayloadRouteParams(payload: unknown, screenName: string): unknown {
  let level = payload
  while (isRecord(level)) {
    const { screen } = level
    if (typeof screen !== 'string' || screen === '') return level
    if (screen === screenName) return level.params
    level = level.params
  }
  return undefined
}

export const getPayloadScreen = (payload: unknown): string | undefined =>
  isRecord(payload) && typeof payload.screen === 'string' ? payload.screen : undefined

export const getNestedPayloadScreen = (payload: unknown): string | undefined =>
  isRecord(payload) ? getPayloadScreen(payload.params) : undefined
