import type { SupabaseClient } from '@supabase/supabase-js'
import { anyOf } from '../_shared/anyOf.ts'
import { type Handler, json, optionalText, textField } from '../_shared/handler.ts'
import { stems, withoutPunctuation } from '../_shared/korean.ts'
import { inLanguage } from '../_shared/languages.ts'

type Word = { word_kor: string; meaning_en: string; meaning_i18n: unknown }

async function meanings(
  client: SupabaseClient,
  words: string[],
  language: string,
): Promise<Map<string, string>> {
  const { data, error } = await client
    .from('word_media')
    .select('word_kor,meaning_en,meaning_i18n')
    .filter('word_kor', 'in', anyOf(words))
  if (error) throw error
  return new Map(
    (data as Word[]).map((word) => [word.word_kor, inLanguage(word.meaning_i18n, language, word.meaning_en)]),
  )
}

/** The whole line of a clip has a translation of its own. */
async function translatedLine(client: SupabaseClient, line: string, language: string): Promise<string> {
  const { data, error } = await client
    .from('video_subtitles')
    .select('subtitles_data')
    .contains('subtitles_data', JSON.stringify([{ text: line }]))
    .limit(1)
  if (error) throw error
  const lines = (data[0]?.subtitles_data ?? []) as Record<string, unknown>[]
  const found = lines.find((entry) => entry.text === line)
  return found ? inLanguage({ ...(found.en_i18n as object | undefined), ...found }, language) : ''
}

export const wordTranslation: Handler = async (fields, { client }) => {
  const phrase = textField(fields, 'wordOrPhrase', 500)
  const context = optionalText(fields, 'contextSentence')
  const language = optionalText(fields, 'nativeLanguage') || 'en'

  const plain = withoutPunctuation(phrase)
  if (context !== '' && plain === withoutPunctuation(context)) {
    const translation = await translatedLine(client, context, language)
    if (translation) return json({ translation })
  }
  const words = plain.split(' ')
  const known = await meanings(client, [phrase, plain, ...words.flatMap(stems)], language)
  const whole = known.get(phrase) ?? known.get(plain)
  if (whole) return json({ translation: whole })
  const parts = words
    .map((word) => stems(word).find((stem) => known.has(stem)))
    .map((stem) => stem && known.get(stem))
  const found = parts.filter(Boolean)
  return json({ translation: found.length > 0 ? found.join(' · ') : phrase })
}
