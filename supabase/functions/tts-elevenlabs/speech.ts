import type { SupabaseClient } from '@supabase/supabase-js'
import { type Handler, textField } from '../_shared/handler.ts'

/** Speech comes from recordings: the text's own one, that of the same words in the vocabulary, or a sample. */

async function nameOf(text: string): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text))
  return [...new Uint8Array(digest).slice(0, 8)].map((byte) => byte.toString(16).padStart(2, '0')).join('')
}

async function recording(client: SupabaseClient, bucket: string, path: string): Promise<ArrayBuffer | null> {
  const response = await fetch(client.storage.from(bucket).getPublicUrl(path).data.publicUrl)
  const sound = response.ok ? await response.arrayBuffer() : null
  return sound && sound.byteLength >= 1024 ? sound : null
}

async function wordRecording(client: SupabaseClient, text: string | null): Promise<ArrayBuffer | null> {
  const spoken = client.from('word_media').select('storage_key,media_type').is('has_audio', true)
  const { data, error } = await (text === null
    ? spoken.eq('media_type', 'sentence')
    : spoken.eq('word_kor', text)
  )
    .order('storage_key')
    .limit(1)
  if (error) throw error
  const word = data[0]
  if (!word) return null
  const folder = word.media_type === 'sentence' ? 'sentences' : 'words'
  const key = /^(words|sentences)\//.test(word.storage_key)
    ? word.storage_key
    : `${folder}/${word.storage_key}`
  return recording(client, 'word-media', `${key}/audio.mp3`)
}

export const speech: Handler = async (fields, { client }) => {
  const text = textField(fields, 'text', 1000)
  const sound =
    (await recording(client, 'audio-files', `speech/${await nameOf(text)}.mp3`)) ??
    (await wordRecording(client, text)) ??
    (await wordRecording(client, null))
  return sound
    ? new Response(sound, { headers: { 'Content-Type': 'audio/mpeg' } })
    : new Response('There is no recording of this text', { status: 404 })
}
