import type { TranslationMap } from '@/core/records/course'
import { SupabaseService } from '@/core/supabaseService'

export type SceneWord = {
  storageKey: string
  wordKor: string
  meaningEn: string
  meaningI18n?: TranslationMap
  roman: string
  role: 'target' | 'option' | 'distractor'
}

type Media = { word_kor: string; meaning_en: string; meaning_i18n: TranslationMap | null; roman: string }
type Row = { word_media_key: string; role: SceneWord['role']; word_media: Media | Media[] | null }

/** The words and sentences of a scene, in their order. */
export async function readSceneVocabulary(sceneId: string): Promise<SceneWord[]> {
  const { data, error } = await SupabaseService.getClient()
    .from('course_item_vocabulary')
    .select('word_media_key, role, word_media:word_media_key(word_kor, meaning_en, meaning_i18n, roman)')
    .eq('scene_id', sceneId)
    .order('display_order', { ascending: true })
  if (error) throw error
  return (data as unknown as Row[]).flatMap(({ word_media_key, role, word_media }) => {
    const media = Array.isArray(word_media) ? word_media[0] : word_media
    if (!media) return []
    return {
      storageKey: word_media_key,
      wordKor: media.word_kor,
      meaningEn: media.meaning_en,
      meaningI18n: media.meaning_i18n ?? undefined,
      roman: media.roman,
      role,
    }
  })
}
