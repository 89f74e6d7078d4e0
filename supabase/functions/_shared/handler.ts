import type { SupabaseClient, User } from '@supabase/supabase-js'
import type { Providers } from './providers.ts'

/** What a function gets from the side that serves it, hosted or local. */
export type Backend = Providers & {
  /** Holds every right: check whose rows you touch. */
  client: SupabaseClient
  /** The signed-in learner who calls. */
  userId: string
  /** Whom the learner signs in as at Apple, if they do. */
  appleId?: string
  /** What the operator has set for the functions. */
  setting(name: string): string | undefined
  /** A short-lived address that opens a signed stream; null for an id that belongs to no stored drama. */
  signStream(playbackId: string): Promise<string | null>
}

export const describeCaller = ({ id, identities }: User): Pick<Backend, 'userId' | 'appleId'> => ({
  userId: id,
  appleId: identities?.find(({ provider }) => provider === 'apple')?.identity_data?.sub,
})

export type Handler = (fields: Record<string, unknown>, backend: Backend) => Promise<Response>

export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message)
  }
}

export const json = (value: unknown, status = 200) =>
  new Response(JSON.stringify(value), { status, headers: { 'Content-Type': 'application/json' } })

/** No table can hold a null byte, or half an emoji. Some keyboards, and a Mac's names, have each Korean letter by itself. */
const textOf = (value: unknown, limit = Number.POSITIVE_INFINITY) =>
  typeof value === 'string'
    ? value
        .slice(0, limit)
        .normalize('NFC')
        .replaceAll('\0', '')
        .replace(/\p{Surrogate}/gu, '')
        .trim()
    : ''

export function textField(fields: Record<string, unknown>, name: string, limit = 2000): string {
  const text = textOf(fields[name])
  if (text === '') throw new Refusal(400, `"${name}" is missing`)
  if (text.length > limit) throw new Refusal(400, `"${name}" is too long`)
  return text
}

export const optionalText = (fields: Record<string, unknown>, name: string, limit = 2000): string =>
  textOf(fields[name], limit)

/** The part of every function that is the same: who calls, with what, and how a refusal looks. */
export async function answer(
  request: Request,
  handler: Handler,
  readBackend: (token: string) => Promise<Backend | null>,
): Promise<Response> {
  try {
    if (request.method !== 'POST') throw new Refusal(405, 'Functions are called with POST')
    const token = /^Bearer (.+)$/i.exec(request.headers.get('authorization') ?? '')?.[1]
    const backend = token ? await readBackend(token) : null
    if (!backend) throw new Refusal(401, 'A signed-in learner is needed')
    const fields: unknown = await request.json().catch(() => null)
    if (typeof fields !== 'object' || fields === null || Array.isArray(fields)) {
      throw new Refusal(400, 'The request body must be a JSON object')
    }
    return await handler(fields as Record<string, unknown>, backend)
  } catch (error) {
    if (error instanceof Refusal) return json({ error: error.message }, error.status)
    console.error('A function failed:', error)
    return json({ error: 'Internal error' }, 500)
  }
}
