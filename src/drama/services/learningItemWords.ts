import { readRowsByIds } from '@/core/readRows'
import { row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import type { TaughtWord } from '@/learner/endings'
import { CourseItemVocabularyService } from '@/vocabulary/courseItemVocabularyService'
import type { WordMedia } from '@/vocabulary/types'

/** Learning item → the word or sentence that it stands for. */
type LearningItemWords = ReadonlyMap<string, WordMedia>

const LinkSchema = row({ learning_item_id: text, word_media_key: text })

/** An item without a word of its own is taken for the key of one. */
export async function loadLearningItemWords(itemIds: string[]): Promise<LearningItemWords> {
  const query = () =>
    SupabaseService.getClient()
      .from('drama_episode_learning_items')
      .select('learning_item_id, word_media_key')
      .neq('status', 'rejected')
      .not('word_media_key', 'is', null)
      .order('id')
  const links = await readRowsByIds(LinkSchema, query, 'learning_item_id', itemIds, 'loadLearningItemWords')
  const keys = new Map(links.map((link) => [link.learning_item_id, link.word_media_key]))
  const media = await CourseItemVocabularyService.getWordMediaByKeys(itemIds.map((id) => keys.get(id) ?? id))
  const byKey = new Map(media.map((word) => [word.storageKey, word]))
  return new Map(
    itemIds.flatMap((id) => {
      const word = byKey.get(keys.get(id) ?? id)
      return word ? [[id, word]] : []
    }),
  )
}

/** The words and sentences that the items stand for, each once. */
export function findTaughtWords(words: LearningItemWords, itemIds: readonly string[]): TaughtWord[] {
  const met = new Map(itemIds.flatMap((id) => words.get(id) ?? []).map((word) => [word.storageKey, word]))
  return [...met.values()].map(({ storageKey: key, mediaType }) => ({ key, isWord: mediaType === 'word' }))
}
