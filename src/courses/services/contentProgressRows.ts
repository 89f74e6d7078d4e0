import { quoteFilterValue } from '@/core/quoteFilterValue'
import { readRow } from '@/core/readRows'
import { type UserContentProgressRow, UserContentProgressRowSchema } from '@/core/recordSchemas'
import type {
  ContentProgress,
  ContentProgressMetadata,
  ContentProgressStatus,
  ContentType,
} from '@/core/records/progress'
import { parseArrayResponse } from '@/core/responseValidation'
import { anything, list, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import type { ProgressFields } from '../model/progressRules'
import type { ProgressIdentity, ProgressRowStore } from './writeProgress'

const FoundSchema = row({ now: text, rows: list(anything) })

export const progressTable = () => SupabaseService.getClient().from('user_content_progress')

export const mapContentProgressFromDb = (row: UserContentProgressRow): ContentProgress => ({
  id: row.id,
  userId: row.user_id,
  contentType: row.content_type as ContentType,
  contentId: row.content_id,
  courseItemId: row.course_item_id ?? null,
  sceneId: row.scene_id ?? null,
  episodeConversationId: row.episode_conversation_id ?? null,
  status: row.status as ContentProgressStatus,
  metadata: (row.metadata as ContentProgressMetadata | null) ?? {},
  placedAt: row.placed_at ?? null,
  startedAt: row.started_at ?? null,
  completedAt: row.completed_at ?? null,
  createdAt: row.created_at,
  updatedAt: row.updated_at,
})

export const readProgressRows = (rows: unknown[] | null, context: string): ContentProgress[] =>
  parseArrayResponse(UserContentProgressRowSchema, rows ?? [], context).map(mapContentProgressFromDb)

/** The condition that finds every row of an identity, as the filter text of the backend client. */
export const identityFilter = ({ contentId, sceneId, episodeConversationId }: ProgressIdentity): string => {
  if (sceneId) return `scene_id.eq.${quoteFilterValue(sceneId)}`
  const byContent = `content_id.eq.${quoteFilterValue(contentId)}`
  if (!episodeConversationId) return byContent
  return `${byContent},episode_conversation_id.eq.${quoteFilterValue(episodeConversationId)}`
}

const toColumns = (identity: ProgressIdentity, fields: ProgressFields) => ({
  content_id: identity.contentId,
  ...(identity.sceneId && { scene_id: identity.sceneId }),
  ...(identity.episodeConversationId && { episode_conversation_id: identity.episodeConversationId }),
  ...(identity.courseItemId && { course_item_id: identity.courseItemId }),
  status: fields.status,
  metadata: fields.metadata,
  ...(fields.placedAt && { placed_at: fields.placedAt }),
  ...(fields.startedAt && { started_at: fields.startedAt }),
  ...(fields.completedAt && { completed_at: fields.completedAt }),
})

export const contentProgressRows: ProgressRowStore = {
  async find(identity) {
    const call = SupabaseService.getClient().rpc('find_content_progress', {
      p_content_type: identity.contentType,
      p_content_id: identity.contentId,
      p_scene_id: identity.sceneId,
      p_episode_conversation_id: identity.episodeConversationId,
    })
    const context = 'ContentProgressService.getProgress'
    const found = await readRow(FoundSchema, call, context)
    if (!found) throw new Error('The backend told nothing about the progress')
    const isCanonical = (row: ContentProgress) =>
      Number(
        row.episodeConversationId !== null && row.episodeConversationId === identity.episodeConversationId,
      )
    const rows = readProgressRows(found.rows, context).sort((a, b) => isCanonical(b) - isCanonical(a))
    return { rows, now: Date.parse(found.now) }
  },

  async insert(identity, fields) {
    const { data, error } = await progressTable()
      .insert({
        user_id: identity.userId,
        content_type: identity.contentType,
        ...toColumns(identity, fields),
      })
      .select('*')
    if (error?.code === '23505') return null
    if (error) throw error
    return readProgressRows(data, 'ContentProgressService.updateProgress')[0] ?? null
  },

  async update(read, identity, fields) {
    const { data, error } = await progressTable()
      .update(toColumns(identity, fields))
      .eq('id', read.id)
      .eq('updated_at', read.updatedAt)
      .select('*')
    if (error) throw error
    return readProgressRows(data, 'ContentProgressService.updateProgress')[0] ?? null
  },

  async remove(read) {
    const { error } = await progressTable().delete().eq('id', read.id).eq('updated_at', read.updatedAt)
    if (error) throw error
  },
}
