import type { SupabaseClient } from '@supabase/supabase-js'
import { anyOf } from '../_shared/anyOf.ts'
import { type Handler, json, optionalText, Refusal, textField } from '../_shared/handler.ts'
import { isKorean, stems, withoutPunctuation } from '../_shared/korean.ts'
import { inLanguage } from '../_shared/languages.ts'
import { writeLines } from '../_shared/writeLines.ts'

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

type Line = { text: string; en_i18n?: object; wordTimings?: { word?: string; meaning?: unknown }[] }

/** A clip's line has a translation of its own, and may bring the meaning of each of its words. */
async function lineOfClip(client: SupabaseClient, text: string): Promise<Line | undefined> {
  const { data, error } = await client
    .from('video_subtitles')
    .select('subtitles_data')
    .contains('subtitles_data', JSON.stringify([{ text }]))
    .limit(1)
  if (error) throw error
  return ((data[0]?.subtitles_data ?? []) as Line[]).find((line) => line.text === text)
}

export const wordTranslation: Handler = async (fields, backend) => {
  const { client } = backend
  const phrase = textField(fields, 'wordOrPhrase', 500)
  const context = optionalText(fields, 'contextSentence')
  const language = optionalText(fields, 'nativeLanguage') || 'en'

  const plain = withoutPunctuation(phrase)
  const line = context === '' ? undefined : await lineOfClip(client, context)
  const ofLine =
    line && plain === withoutPunctuation(context) && inLanguage({ ...line.en_i18n, ...line }, language)
  if (ofLine) return json({ translation: ofLine })

  const words = plain.split(' ')
  const known = await meanings(client, [phrase, plain, ...words.flatMap(stems)], language)
  const whole = words.length > 1 && (known.get(phrase) ?? known.get(plain))
  if (whole) return json({ translation: whole })

  const inLine = (word: string) =>
    inLanguage(
      line?.wordTimings?.find((timing) => withoutPunctuation(timing.word ?? '') === word)?.meaning,
      language,
    )
  const parts = words.map(
    (word) =>
      inLine(word) ||
      stems(word)
        .map((stem) => known.get(stem))
        .find(Boolean),
  )
  // Word by word a phrase says little, and half of one may say the opposite of the whole.
  if (isKorean(plain) && (words.length > 1 || !parts[0])) {
    const [written] = await writeLines(backend, {
      wanted:
        'Translate the Korean "words" as they are meant in "sentence", briefly, like a dictionary. Repeat them as "korean".',
      given: { words: plain, sentence: context },
      locale: language,
      mostLines: 1,
      mostLetters: 500,
    })
    if (written) return json({ translation: written.translation })
  }
  if (!parts.every(Boolean)) throw new Refusal(404, 'No translation is known for this')
  return json({ translation: parts.join(' · ') })
}
