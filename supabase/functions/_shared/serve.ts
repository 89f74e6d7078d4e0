import { createClient } from '@supabase/supabase-js'
import { answer, type Backend, describeCaller, type Handler } from './handler.ts'
import { readProviders } from './providers.ts'
import { signHostedStream } from './signStream.ts'

/** Serves a function in a hosted project. The local backend calls the same handlers itself. */

declare const Deno: {
  env: { get(name: string): string | undefined }
  serve(handler: (request: Request) => Promise<Response>): void
}

const corsHeaders = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': 'authorization, apikey, content-type, x-client-info',
}

async function readBackend(token: string): Promise<Backend | null> {
  const client = createClient(
    Deno.env.get('SUPABASE_URL') ?? '',
    Deno.env.get('SUPABASE_SERVICE_ROLE_KEY') ?? '',
    { auth: { persistSession: false, autoRefreshToken: false } },
  )
  const { data } = await client.auth.getUser(token)
  if (!data.user) return null
  const setting = (name: string) => Deno.env.get(name)
  const signStream = (playbackId: string) => signHostedStream(playbackId, client, setting)
  return { client, ...describeCaller(data.user), setting, signStream, ...readProviders(setting) }
}

export function serve(handler: Handler): void {
  Deno.serve(async (request) => {
    if (request.method === 'OPTIONS') return new Response(null, { headers: corsHeaders })
    const response = await answer(request, handler, readBackend)
    for (const [name, value] of Object.entries(corsHeaders)) response.headers.set(name, value)
    return response
  })
}
