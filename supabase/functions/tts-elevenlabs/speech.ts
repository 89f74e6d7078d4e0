import type { SupabaseClient } from '@supabase/supabase-js'
import { type Backend, type Handler, optionalText, textField } from '../_shared/handler.ts'
import { isKorean, lettersOf } from '../_shared/korean.ts'
import { isElevenLabs, isResting, post } from '../_shared/providers.ts'
import { exactName, isQuestion, speechName } from '../_shared/speechName.ts'
import { readWords } from '../_shared/words.ts'
import { takeCall } from '../_shared/writeLines.ts'

/**
 * Speech comes from recordings: the text's own one, or that of the same words in the vocabulary. An operator's voice
 * speaks the rest, each text once.
 */

async function recording(client: SupabaseClient, bucket: string, path: string): Promise<ArrayBuffer | null> {
  const response = await fetch(client.storage.from(bucket).getPublicUrl(path).data.publicUrl)
  const sound = response.ok ? await response.arrayBuffer() : null
  return sound && sound.byteLength >= 1024 ? sound : null
}

async function wordRecording(
  client: SupabaseClient,
  text: string,
  question: boolean,
): Promise<ArrayBuffer | null> {
  const letters = lettersOf(text)
  const word = (await readWords(client)).find(
    ({ has_audio, word_kor }) =>
      has_audio && lettersOf(word_kor) === letters && isQuestion(word_kor) === question,
  )
  if (!word) return null
  const folder = word.media_type === 'sentence' ? 'sentences' : 'words'
  const key = /^(words|sentences)\//.test(word.storage_key)
    ? word.storage_key
    : `${folder}/${word.storage_key}`
  return recording(client, 'word-media', `${key}/audio.mp3`)
}

/** A line of a chat is shorter. */
const LONGEST = 200

async function speak(backend: Backend, text: string, wish: string): Promise<ArrayBuffer | null> {
  const { client } = backend
  if (!backend.speech || !isKorean(text) || text.length > LONGEST) return null
  const voice = /^[\w-]+$/.test(wish) ? wish : backend.speech.voice
  const speech = { ...backend.speech, voice }
  // What one learner sends is kept for all, so every sign counts: a voice also reads "+" and "%".
  const file = `spoken/${voice || 'voice'}/${await exactName(text)}.mp3`
  const kept = await recording(client, 'audio-files', file)
  if (kept || isResting(speech)) return kept
  try {
    if (!(await takeCall(backend))) return null
    const shared = { model: speech.name, input: text, response_format: 'mp3', ...(voice && { voice }) }
    const [path, body] = isElevenLabs(speech)
      ? [`/${voice}`, { text, model_id: speech.name }]
      : ['/audio/speech', shared]
    const response = await post(speech, path, body)
    if (!response.ok) throw new Error(`status ${response.status}`)
    const sound = response.content
    const contentType = 'audio/mpeg'
    const { error } = await client.storage
      .from('audio-files')
      .upload(file, sound, { contentType, upsert: true })
    if (error) console.error('A spoken line is not kept:', error.message)
    return sound
  } catch (error) {
    console.error(`The voice said nothing: ${error}`)
    return null
  }
}

export const speech: Handler = async (fields, backend) => {
  const { client } = backend
  const text = textField(fields, 'text', 1000)
  const spoken = async (question: boolean) =>
    (await recording(client, 'audio-files', `speech/${await speechName(text, question)}.mp3`)) ??
    (await wordRecording(client, text, question))
  // The same words in the other melody are better than none.
  const sound =
    (await spoken(isQuestion(text))) ??
    (await spoken(!isQuestion(text))) ??
    (await speak(backend, text, optionalText(fields, 'voiceId', 64)))
  return sound
    ? new Response(sound, { headers: { 'Content-Type': 'audio/mpeg' } })
    : new Response('There is no recording of this text', { status: 404 })
}
