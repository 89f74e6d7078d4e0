import type { PostgrestError, User } from '@supabase/supabase-js'
import type { AuthNavigation } from '@/core/authErrorHandler'
import { createTurns } from '@/core/createTurns'
import type { ProcedureName, Row } from '@/core/database'
import { LoggerService } from '@/core/loggerService'
import { type UserProfile, UserProfileSchema } from '@/core/recordSchemas'
import type { KoreanLevel } from '@/core/records/lesson'
import { parseResponse } from '@/core/responseValidation'
import { device } from '@/platform/device'
import {
  getDeviceNativeLanguage,
  mergeSignupProfileMetadata,
  normalizeNativeLanguageCode,
  type SignupMetadata,
} from './deviceProfile'
import { BackendSession } from './session'

const CATEGORY = 'SupabaseService'

/** Only the backend changes these, by its own procedures. */
const MANAGED_FIELDS = [
  'credits_remaining',
  'credits_last_reset_date',
  'credits_total_used',
  'onboarding_completed',
  'onboarding_completed_at',
  'auth_is_anonymous',
  'started_anonymous',
  'anonymous_started_at',
  'signup_completed_at',
  'first_simulation_started_at',
  'first_simulation_completed_at',
  'onboarding_flow_variant',
  'tutorial_completed',
  'tutorial_completed_at',
  'onboarding_step',
] as const satisfies (keyof UserProfile)[]

const PROFILE_COLUMNS = [
  'id',
  'display_name',
  'native_language',
  'acquisition_channel',
  'motivation',
  'learning_barrier',
  'age_group',
  'korean_level',
  'learning_goals',
  'preferred_session_length',
  'conversation_time_limit_seconds',
  'target_language',
  'preferred_voice',
  'timezone',
  'notification_preferences',
  'notification_schedule',
  'streak',
  'selected_character_id',
  'expo_push_token',
  'created_at',
  'updated_at',
  ...MANAGED_FIELDS,
] as const satisfies (keyof UserProfile)[]

type UserProfileUpdates = Partial<Omit<UserProfile, (typeof MANAGED_FIELDS)[number] | 'id'>>

const DEFAULT_LEVEL = 'beginner' satisfies KoreanLevel

const isNoRow = (error: PostgrestError | null) => error?.code === 'PGRST116'

/** Two places may create a missing row at once; the second finds it there. */
const isDuplicate = (error: unknown): boolean => {
  const { code, message } = (error ?? {}) as { code?: unknown; message?: unknown }
  return code === '23505' || (typeof message === 'string' && message.includes('duplicate key'))
}

/** Another release may know more values than this one. An unknown one costs its field, not the whole profile. */
function parseProfile(data: unknown, operation: string): UserProfile {
  const result = UserProfileSchema.safeParse(data)
  const issues = result.success ? [] : result.error.issues
  const unknown = issues.filter(({ code }) => code === 'invalid_value').map(({ path }) => String(path[0]))
  if (unknown.length > 0) LoggerService.warn(CATEGORY, 'Profile with unknown values', { fields: unknown })
  const known = unknown.map((field) => [field, field === 'korean_level' ? DEFAULT_LEVEL : null])
  const profile = unknown.length > 0 ? { ...(data as object), ...Object.fromEntries(known) } : data
  return parseResponse(UserProfileSchema, profile, `${CATEGORY}.${operation}`)
}

export class UserProfileOperations extends BackendSession {
  getDeviceIanaTimezone = device.timeZone
  getDeviceNativeLanguage = getDeviceNativeLanguage
  normalizeNativeLanguageCode = normalizeNativeLanguageCode
  mergeSignupProfileMetadata = mergeSignupProfileMetadata

  /** For an account that doesn't exist any more there is none: then the learner is signed out. */
  async createUserProfileOnSignup(userId: string, metadata: SignupMetadata = {}): Promise<UserProfile> {
    return this.safeApiCall(async () => {
      const { data, error } = await this.getClient().rpc('create_user_profile', {
        user_id: userId,
        user_metadata: mergeSignupProfileMetadata(metadata),
      })
      if (error) throw error
      return parseProfile(data, 'createUserProfileOnSignup')
    })
  }

  private createFor(user: User): Promise<UserProfile> {
    return this.createUserProfileOnSignup(user.id, user.user_metadata ?? {})
  }

  /** Null when the signed-in user has no row. */
  async getUserProfile(_options?: unknown, navigation?: AuthNavigation): Promise<UserProfile | null> {
    return this.safeApiCall(async () => {
      const { id: userId } = await this.requireUser()
      const { data, error } = await this.getClient()
        .from('user_profiles')
        .select(PROFILE_COLUMNS.join(','))
        .eq('id', userId)
        .single()
      if (error && !isNoRow(error)) throw error
      if (!data) {
        LoggerService.info(CATEGORY, 'Loaded user profile: empty result', { userId })
        return null
      }
      const profile = parseProfile(data, 'getUserProfile')
      LoggerService.info(CATEGORY, 'Loaded user profile', {
        onboardingCompleted: profile.onboarding_completed,
        selectedCharacterId: profile.selected_character_id,
        userId,
      })
      return profile
    }, navigation)
  }

  assertNoManagedUserProfileFields(updates: Record<string, unknown>): void {
    const refused = MANAGED_FIELDS.filter((field) => updates[field] !== undefined)
    if (refused.length === 0) return
    throw new Error(`Direct updates to managed profile fields are not allowed: ${refused.join(', ')}`)
  }

  private readonly inTurn = createTurns()

  /**
   * Creates a missing row first. Yields the stored profile. One change is written after the other: a slow one would
   * undo what was chosen after it.
   */
  updateUserProfile(updates: UserProfileUpdates): Promise<UserProfile> {
    return this.inTurn(() => this.writeUserProfile(updates))
  }

  private async writeUserProfile(updates: UserProfileUpdates): Promise<UserProfile> {
    const user = await this.requireUser()
    this.assertNoManagedUserProfileFields(updates)
    LoggerService.info(CATEGORY, 'Updating user profile', {
      selectedCharacterId: updates.selected_character_id ?? null,
      updateKeys: Object.keys(updates),
      userId: user.id,
    })
    const write = () =>
      this.getClient()
        .from('user_profiles')
        .update(updates as Partial<Row<'user_profiles'>>)
        .eq('id', user.id)
        .select()
        .single()
    const validated = (data: unknown) => parseProfile(data, 'updateUserProfile')

    const { data, error } = await write()
    if (!error) {
      const profile = validated(data)
      LoggerService.info(CATEGORY, 'Profile updated successfully', {
        timezone: profile.timezone,
        preferred_voice: profile.preferred_voice,
        selectedCharacterId: profile.selected_character_id,
        userId: user.id,
      })
      return profile
    }
    if (!isNoRow(error)) {
      LoggerService.error(CATEGORY, 'Profile update failed', error)
      throw error
    }
    LoggerService.warn(CATEGORY, 'Profile not found during update, creating profile first...')
    await this.createFor(user)
    const retry = await write()
    if (retry.error) {
      LoggerService.error(CATEGORY, 'Profile update failed after creation', undefined, {
        retryError: retry.error,
      })
      throw retry.error
    }
    LoggerService.info(CATEGORY, 'Profile created and updated successfully')
    return validated(retry.data)
  }

  async runManagedProfileRpcWithRetry(name: ProcedureName): Promise<void> {
    const user = await this.requireUser()
    const first = await this.getClient().rpc(name)
    if (!first.error) return
    if (!first.error.message?.includes('User profile not found')) {
      LoggerService.error(CATEGORY, `Failed to run ${name}`, first.error)
      throw first.error
    }
    LoggerService.warn(CATEGORY, `Profile missing during ${name}, creating profile first...`)
    try {
      await this.createFor(user)
    } catch (error) {
      if (!isDuplicate(error)) {
        LoggerService.error(CATEGORY, `Failed to create profile before retrying ${name}`, error)
        throw error
      }
    }
    const second = await this.getClient().rpc(name)
    if (second.error) {
      LoggerService.error(CATEGORY, `${name} failed after profile creation retry`, second.error)
      throw second.error
    }
  }

  markAnonymousOnboardingStarted(): Promise<void> {
    return this.runManagedProfileRpcWithRetry('mark_anonymous_onboarding_started')
  }

  markAnonymousFirstSimulationCompleted(): Promise<void> {
    return this.runManagedProfileRpcWithRetry('mark_anonymous_first_simulation_completed')
  }

  /** Null clears the token, which only works as long as its owner is signed in. */
  async saveExpoPushToken(token: string | null, userId?: string): Promise<void> {
    const id = userId ?? (await this.requireUser()).id
    const { data, error } = await this.getClient()
      .from('user_profiles')
      .update({ expo_push_token: token })
      .eq('id', id)
      .select('id')
    if (error) {
      LoggerService.error(CATEGORY, 'Failed to save push token', error)
      throw error
    }
    if (data.length === 0) {
      LoggerService.warn(CATEGORY, 'Push token unchanged: its owner is not signed in')
      return
    }
    LoggerService.info(CATEGORY, 'Push token  successfully', { value: token ? 'saved' : 'cleared' })
  }

  /** A profile still in the default zone takes the device's. True when it was changed; nothing without a profile. */
  async fixUserTimezone(): Promise<boolean | undefined> {
    await this.requireUser()
    try {
      const profile = await this.getUserProfile()
      if (!profile) return undefined
      const from = profile.timezone?.trim() ?? ''
      const to = device.timeZone()
      if ((from && from !== 'UTC') || to === 'UTC') return false
      LoggerService.info(CATEGORY, 'Fixing timezone from default to device', { from: from || 'unset', to })
      await this.updateUserProfile({ timezone: to })
      LoggerService.info(CATEGORY, 'Timezone fixed successfully')
      return true
    } catch (error) {
      LoggerService.error(CATEGORY, 'Failed to fix user timezone', error)
      throw error
    }
  }

  async completeOnboarding(navigation?: AuthNavigation): Promise<unknown> {
    return this.safeApiCall(async () => {
      const { id } = await this.requireUser()
      const { data, error } = await this.getClient().rpc('complete_user_onboarding', { user_id_param: id })
      if (error) throw error
      return data
    }, navigation)
  }
}
