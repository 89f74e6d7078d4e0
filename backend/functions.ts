import type { IncomingMessage } from 'node:http'
import type { SupabaseClient } from '@supabase/supabase-js'
import { answer, type Backend, describeCaller, type Handler } from '../supabase/functions/_shared/handler'
import { readProviders } from '../supabase/functions/_shared/providers'
import { deleteAccount } from '../supabase/functions/delete-user-account/deleteAccount'
import { replySuggestions } from '../supabase/functions/generate-reply-suggestions/replySuggestions'
import { playbackToken } from '../supabase/functions/mux-playback-token/playbackToken'
import { pronunciationCheck } from '../supabase/functions/pronunciation-check/pronunciationCheck'
import { sceneChatTurn } from '../supabase/functions/scene-chat-turn/sceneChatTurn'
import { translateDialog } from '../supabase/functions/translate-dialog/translateDialog'
import { speech } from '../supabase/functions/tts-elevenlabs/speech'
import { wordTranslation } from '../supabase/functions/word-translation/wordTranslation'
import { type Call, HttpError, readBody, send } from './http'
import { functionSetting } from './settings'

/** Edge functions run in this process; they reach the tables through the backend's own address. */

const handlers: Record<string, Handler> = {
  'delete-user-account': deleteAccount,
  'generate-reply-suggestions': replySuggestions,
  'mux-playback-token': playbackToken,
  'pronunciation-check': pronunciationCheck,
  'scene-chat-turn': sceneChatTurn,
  'translate-dialog': translateDialog,
  'tts-elevenlabs': speech,
  'word-translation': wordTranslation,
}

const providers = readProviders(functionSetting)

const bodyLimit = 16 * 1024 * 1024

/** The address by which the caller reached this machine. */
function originOf(request: IncomingMessage): string {
  const host = request.headers.host ?? ''
  if (!/^[\w.-]+(:\d+)?$|^\[[0-9a-f:]+\](:\d+)?$/i.test(host))
    throw new HttpError(400, { error: 'Unknown host' })
  return `http://${host}`
}

export async function handleFunctions(
  client: SupabaseClient,
  signStream: (origin: string, playbackId: string) => string | null,
  { request, response, address: name }: Call,
): Promise<void> {
  const handler = Object.hasOwn(handlers, name) ? handlers[name] : undefined
  if (!handler) throw new HttpError(404, { error: 'There is no function of this name' })
  const origin = originOf(request)
  const body = await readBody(request, bodyLimit)
  const readBackend = async (token: string): Promise<Backend | null> => {
    // As in a hosted project: a token that outlives its session or its account opens nothing.
    const { data } = await client.auth.getUser(token)
    return (
      data.user && {
        client,
        ...describeCaller(data.user),
        setting: () => undefined,
        signStream: async (id) => signStream(origin, id),
        ...providers,
      }
    )
  }
  const answered = await answer(
    new Request(`${origin}/functions/v1/${name}`, {
      method: request.method ?? 'GET',
      headers: {
        authorization: request.headers.authorization ?? '',
        'content-type': request.headers['content-type'] ?? 'application/json',
      },
      ...(request.method === 'POST' ? { body: new Uint8Array(body) } : {}),
    }),
    handler,
    readBackend,
  )
  send(response, answered.status, Buffer.from(await answered.arrayBuffer()), {
    'Content-Type': answered.headers.get('content-type') ?? 'text/plain; charset=utf-8',
  })
}
