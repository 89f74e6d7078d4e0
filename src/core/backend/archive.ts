import type { AuthNavigation } from '@/core/authErrorHandler'
import { LoggerService } from '@/core/loggerService'
import { parseArrayResponse, parseResponse } from '@/core/responseValidation'
import type { Schema } from '@/core/schema'
import {
  type ConversationSession,
  ConversationSessionSchema,
  DecrementCreditsResultSchema,
  type NativeFeedbackRequest,
  NativeFeedbackRequestSchema,
  NativeFeedbackResponseSchema,
  NativeReviewerSchema,
  OnboardingProgressSchema,
  UserFeedbackCreditsSchema,
  WeeklyLearningStatsSchema,
} from './archiveSchemas'
import type { UserProfileOperations } from './userProfile'

const CATEGORY = 'SupabaseService'
const SESSION_COLUMNS =
  'id,user_id,start_time,end_time,duration_seconds,session_type,metadata,created_at,transcript,scenario_id,scenario_name'
const REVIEWER_COLUMNS = 'id,display_name,profile_image_url,email'

type Answer = PromiseLike<{ data: unknown; error: unknown }>

async function rows<T>(schema: Schema<T>, operation: string, answer: Answer): Promise<T[]> {
  const { data, error } = await answer
  if (error) throw error
  return parseArrayResponse(schema, (data as unknown[] | null) ?? [], `${CATEGORY}.${operation}`)
}

async function one<T>(schema: Schema<T>, operation: string, answer: Answer): Promise<T> {
  const { data, error } = await answer
  if (error) throw error
  return parseResponse(schema, data, `${CATEGORY}.${operation}`)
}

async function logged<T>(operation: string, run: () => Promise<T>): Promise<T> {
  try {
    return await run()
  } catch (error) {
    LoggerService.error(CATEGORY, `Failed: ${operation}`, error)
    throw error
  }
}

type FeedbackRequestInput = {
  conversation_session_id?: string | null
  selected_audio_ids: string[]
  target_reviewer_ids: string[]
  transcript?: unknown
  scenario_id?: string | null
  audio_file_urls?: Record<string, string>
}

/** Operations that no screen uses at present: `SupabaseService` fetches them at the first call. */
export class ArchiveOperations {
  constructor(private readonly backend: UserProfileOperations) {}

  updateOnboardingStep(
    stepNumber: number,
    stepName: string,
    stepData: Record<string, unknown> = {},
    navigation?: AuthNavigation,
  ): Promise<unknown> {
    return this.backend.safeApiCall(async () => {
      const { data, error } = await this.backend.getClient().rpc('update_onboarding_step', {
        user_id_param: (await this.backend.requireUser()).id,
        step_number_param: stepNumber,
        step_name_param: stepName,
        step_data_param: stepData,
      })
      if (error) throw error
      return data
    }, navigation)
  }

  getOnboardingProgress(navigation?: AuthNavigation) {
    return this.backend.safeApiCall(async () => {
      const { id } = await this.backend.requireUser()
      const table = this.backend.getClient().from('onboarding_progress')
      const read = table.select('*').eq('user_id', id).order('step_number', { ascending: true })
      return rows(OnboardingProgressSchema, 'getOnboardingProgress', read)
    }, navigation)
  }

  async isOnboardingCompleted(): Promise<boolean> {
    return (await this.backend.getUserProfile())?.onboarding_completed ?? false
  }

  async createConversationSession(
    scenarioId: string,
    userLanguageLevel = 'intermediate',
    isLesson = false,
  ): Promise<ConversationSession & { scenario: null }> {
    const { id: userId } = await this.backend.requireUser()
    const table = () => this.backend.getClient().from('conversation_sessions')
    const open = await table()
      .select('*')
      .eq('user_id', userId)
      .is('end_time', null)
      .order('start_time', { ascending: false })
      .limit(1)
    if (open.error) throw open.error
    const metadata = { scenarioId, userLanguageLevel, messageCount: 0, durationSeconds: 0, isLesson }
    const scenario = isLesson ? {} : { scenario_id: scenarioId }
    const current = open.data?.[0]
    const write = current
      ? table()
          .update({
            session_type: 'conversation',
            ...scenario,
            metadata: { ...(current.metadata ?? {}), ...metadata },
          })
          .eq('id', current.id)
      : table().insert({
          user_id: userId,
          session_type: 'conversation',
          ...scenario,
          metadata: { autoEnded: false, timeRemaining: 0, warningShown: false, ...metadata },
        })
    const session = await one(ConversationSessionSchema, 'createConversationSession', write.select().single())
    return { ...session, scenario_id: isLesson ? null : scenarioId, scenario: null }
  }

  async updateConversationSession(
    id: string,
    updates: Partial<Omit<ConversationSession, 'created_at' | 'updated_at' | 'scenario'>>,
  ) {
    const { id: userId } = await this.backend.requireUser()
    const table = this.backend.getClient().from('conversation_sessions')
    const write = table.update(updates).eq('id', id).eq('user_id', userId).select().single()
    return one(ConversationSessionSchema, 'updateConversationSession', write)
  }

  async getConversationSession(id: string) {
    const { id: userId } = await this.backend.requireUser()
    const table = this.backend.getClient().from('conversation_sessions')
    const read = table.select(SESSION_COLUMNS).eq('id', id).eq('user_id', userId).single()
    return one(ConversationSessionSchema, 'getConversationSession', read)
  }

  getAvailableNativeReviewers() {
    return logged('getAvailableNativeReviewers', () =>
      rows(
        NativeReviewerSchema,
        'getAvailableNativeReviewers',
        this.backend.getClient().from('natives').select(REVIEWER_COLUMNS),
      ),
    )
  }

  /** Two plain filters and no composed one: what the learner types is never part of the filter's own text. */
  searchNativeReviewers(query: string) {
    const pattern = `%${query.replace(/[\\%_]/g, '\\$&')}%`
    return logged('searchNativeReviewers', async () => {
      const found = await Promise.all(
        ['display_name', 'email'].map((column) =>
          rows(
            NativeReviewerSchema,
            'searchNativeReviewers',
            this.backend.getClient().from('natives').select(REVIEWER_COLUMNS).ilike(column, pattern),
          ),
        ),
      )
      return [...new Map(found.flat().map((reviewer) => [reviewer.id, reviewer])).values()]
    })
  }

  getUserFeedbackCredits(userId?: string) {
    return logged('getUserFeedbackCredits', async () => {
      const id = userId ?? (await this.backend.requireUser()).id
      const { data, error } = await this.backend
        .getClient()
        .from('user_profiles')
        .select('credits_remaining,credits_last_reset_date,credits_total_used')
        .eq('id', id)
        .single()
      if (error?.code === 'PGRST116') throw new Error('User profile not found')
      if (error) throw error
      const credits = {
        user_id: id,
        credits_remaining: data.credits_remaining ?? 0,
        last_reset_date: data.credits_last_reset_date ?? null,
        total_used: data.credits_total_used ?? 0,
      }
      return parseResponse(UserFeedbackCreditsSchema, credits, `${CATEGORY}.getUserFeedbackCredits`)
    })
  }

  createNativeFeedbackRequest(request: FeedbackRequestInput): Promise<NativeFeedbackRequest> {
    return logged('createNativeFeedbackRequest', async () => {
      const { id: userId } = await this.backend.requireUser()
      const deduction = await one(
        DecrementCreditsResultSchema,
        'createNativeFeedbackRequest.decrementCredits',
        this.backend.getClient().rpc('decrement_credits', {
          target_user_id: userId,
          credits_to_deduct: request.selected_audio_ids.length,
          reason: 'Native feedback request',
        }),
      )
      if (!deduction.success) {
        const { error, balance, required } = deduction
        throw new Error(
          error === 'insufficient_credits'
            ? `Insufficient credits. You have ${balance} but need ${required}.`
            : 'Failed to deduct credits',
        )
      }
      const row = { ...request, user_id: userId, audio_file_urls: request.audio_file_urls ?? {} }
      const write = this.backend.getClient().from('native_feedback_requests').insert(row).select().single()
      return one(NativeFeedbackRequestSchema, 'createNativeFeedbackRequest', write)
    })
  }

  getUserFeedbackRequests(userId?: string): Promise<NativeFeedbackRequest[]> {
    return logged('getUserFeedbackRequests', async () => {
      const id = userId ?? (await this.backend.requireUser()).id
      const table = this.backend.getClient().from('native_feedback_requests')
      const read = table.select('*').eq('user_id', id).order('created_at', { ascending: false })
      return rows(NativeFeedbackRequestSchema, 'getUserFeedbackRequests', read)
    })
  }

  getFeedbackRequestById(id: string): Promise<NativeFeedbackRequest> {
    const read = () =>
      this.backend.getClient().from('native_feedback_requests').select('*').eq('id', id).single()
    return logged('getFeedbackRequestById', () =>
      one(NativeFeedbackRequestSchema, 'getFeedbackRequestById', read()),
    )
  }

  cancelFeedbackRequest(id: string): Promise<NativeFeedbackRequest> {
    return logged('cancelFeedbackRequest', async () => {
      const { id: userId } = await this.backend.requireUser()
      const table = this.backend.getClient().from('native_feedback_requests')
      const write = table.update({ status: 'cancelled' }).eq('id', id).eq('user_id', userId).select().single()
      return one(NativeFeedbackRequestSchema, 'cancelFeedbackRequest', write)
    })
  }

  getFeedbackResponses(requestId: string) {
    return logged('getFeedbackResponses', async () => {
      const read = this.backend
        .getClient()
        .from('native_feedback_responses')
        .select(`*,reviewer:natives!reviewer_id(${REVIEWER_COLUMNS})`)
        .eq('request_id', requestId)
        .order('created_at', { ascending: false })
      const responses = await rows(NativeFeedbackResponseSchema, 'getFeedbackResponses', read)
      return responses.map(({ reviewer, ...response }) => ({
        ...response,
        createdAt: response.created_at ? new Date(response.created_at) : new Date(),
        reviewer: reviewer
          ? {
              id: reviewer.id,
              displayName: reviewer.display_name || 'Native Speaker',
              profileImageUrl: reviewer.profile_image_url,
              email: reviewer.email,
            }
          : null,
      }))
    })
  }

  /** The reward is the backend's to give: it refuses a learner who asks for it. */
  submitFeedbackResponse(response: {
    request_id: string
    audio_id: string
    review_text: string
    audio_url?: string
  }) {
    return logged('submitFeedbackResponse', async () => {
      const { id: userId } = await this.backend.requireUser()
      const table = this.backend.getClient().from('native_feedback_responses')
      const write = table
        .insert({ ...response, reviewer_id: userId })
        .select()
        .single()
      const stored = await one(NativeFeedbackResponseSchema, 'submitFeedbackResponse', write)
      await this.backend.getClient().rpc('add_user_credits', {
        target_user_id: userId,
        credits_to_add: 1,
        reason: 'Reward for providing native feedback',
      })
      return stored
    })
  }

  getWeeklyLearningStats(userId: string) {
    return logged('getWeeklyLearningStats', async () => {
      const call = this.backend.getClient().rpc('get_weekly_learning_stats', { p_user_id: userId })
      const [stats] = await rows(WeeklyLearningStatsSchema, 'getWeeklyLearningStats', call)
      return stats ?? { total_words: 0, total_phrases: 0, daily_stats: {} }
    })
  }
}
