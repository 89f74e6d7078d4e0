import type { Href } from 'expo-router'
import { isRecord } from '@/core/isRecord'
import { registerRoutePayload } from './routePayloadRegistry'

/** The address of a route file, with its parameters in brackets. */
export type RoutePath = Extract<Href, { pathname: string }>['pathname']
export type TextParams = Record<string, string | number>

/** The parameters as texts, or nothing when one of them can't travel as text. */
export function getSerializableParams(value: unknown): TextParams | undefined {
  if (!isRecord(value)) return undefined
  const texts: TextParams = {}
  for (const [name, one] of Object.entries(value)) {
    if (one === undefined) continue
    if (typeof one === 'string' || typeof one === 'number') texts[name] = one
    else if (typeof one === 'boolean') texts[name] = String(one)
    else return undefined
  }
  return texts
}

export const href = (pathname: RoutePath, params?: TextParams) =>
  (params ? { pathname, params } : pathname) as Href

/** Parameters that can't all travel as text go together as one payload. */
export function buildHref(pathname: RoutePath, params?: unknown): Href {
  if (params === undefined || params === null) return href(pathname)
  const texts = getSerializableParams(params)
  return href(pathname, texts ?? { payloadId: registerRoutePayload(params) })
}
