import type { SupabaseClient } from '@supabase/supabase-js'

export type Word = {
  storage_key: string
  word_kor: string
  roman: string
  meaning_en: string
  meaning_i18n: Record<string, string> | null
  media_type: string
  has_audio: boolean
}

/** A hosted project answers with no more rows than this. */
const PAGE = 1000

/** The whole vocabulary, for searches that no filter can express: without case, blanks or punctuation. */
export async function readWords(client: SupabaseClient): Promise<Word[]> {
  const words: Word[] = []
  for (;;) {
    const { data, error } = await client
      .from('word_media')
      .select('storage_key,word_kor,roman,meaning_en,meaning_i18n,media_type,has_audio')
      .order('storage_key')
      .range(words.length, words.length + PAGE - 1)
    if (error) throw error
    words.push(...data)
    if (data.length < PAGE) return words
  }
}
