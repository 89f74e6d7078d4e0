import type { Href } from 'expo-router'
import { isRecord } from '@/core/isRecord'
import { readsFromAddress } from './routeParamCoercion'
import { registerRoutePayload } from './routePayloadRegistry'
import { namesByPath } from './screenPaths'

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

/** Parameters that can't all travel as text, or that the screen doesn't read from there, go together as one payload. */
export function buildHref(pathname: RoutePath, params?: unknown): Href {
  if (params === undefined || params === null) return href(pathname)
  const texts = getSerializableParams(params)
  const isRead = texts && readsFromAddress(namesByPath[pathname], Object.keys(texts))
  return href(pathname, isRead ? texts : { payloadId: registerRoutePayload(params) })
}
