import type { IncomingMessage } from 'node:http'
import { isIP } from 'node:net'
import { hostNames } from './settings'

const addressOf = (text: string) => (URL.canParse(text) ? new URL(text) : null)
const isLoopback = (name: string) => /^(localhost|127(\.\d+){3}|\[::1\])$/.test(name)

/**
 * Whether a foreign web page is asking. It can have its own name point at this machine, which shows in `Host`,
 * or call this machine's address, which shows in `Origin`.
 */
export function isForeign({ headers }: IncomingMessage): boolean {
  const own = addressOf(`http://${headers.host ?? 'localhost'}`)
  if (!own) return true
  const isKnown = (name: string) => isLoopback(name) || hostNames.includes(name)
  if (!isKnown(own.hostname) && !isIP(own.hostname.replace(/^\[|\]$/g, ''))) return true
  if (headers.origin === undefined) return false
  const origin = addressOf(headers.origin)
  return !origin || !(origin.host === own.host || isKnown(origin.hostname))
}
