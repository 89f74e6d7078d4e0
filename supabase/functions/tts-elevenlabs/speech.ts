import type { SupabaseClient } from '@supabase/supabase-js'
import { type Handler, textField } from '../_shared/handler.ts'
import { lettersOf } from '../_shared/korean.ts'
import { isQuestion, speechName } from '../_shared/speechName.ts'
import { readWords } from '../_shared/words.ts'

/** Speech comes from recordings: the text's own one, or that of the same words in the vocabulary. */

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
  const word = (await readWords(client)).find(
    ({ has_audio, word_kor }) =>
      has_audio && lettersOf(word_kor) === lettersOf(text) && isQuestion(word_kor) === question,
  )
  if (!word) return null
  const folder = word.media_type === 'sentence' ? 'sentences' : 'words'
  const key = /^(words|sentences)\//.test(word.storage_key)
    ? word.storage_key
    : `${folder}/${word.storage_key}`
  return recording(client, 'word-media', `${key}/audio.mp3`)
}

export const speech: Handler = async (fields, { client }) => {
  const text = textField(fields, 'text', 1000)
  const spoken = async (question: boolean) =>
    (await recording(client, 'audio-files', `speech/${await speechName(text, question)}.mp3`)) ??
    (await wordRecording(client, text, question))
  // The same words in the other melody are better than none.
  const sound = (await spoken(isQuestion(text))) ?? (await spoken(!isQuestion(text)))
  return sound
    ? new Response(sound, { headers: { 'Content-Type': 'audio/mpeg' } })
    : new Response('There is no recording of this text', { status: 404 })
}
