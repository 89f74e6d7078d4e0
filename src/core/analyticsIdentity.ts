import type { User } from '@supabase/supabase-js'
import { LoggerService } from '@/core/loggerService'
import type { UserProfile } from '@/core/recordSchemas'
import { useAppStore } from '@/core/useAppStore'
import type { AnalyticsClient, PersonProperties } from '@/platform/analytics/types'

type IdentifiedUser = Pick<User, 'id' | 'email' | 'created_at'>

/** What the client was last told, so that it isn't told twice. */
let lastFingerprint: string | null = null

/** A level that isn't known yet leaves the one from before as it is. */
const buildIdentifyProperties = (user: IdentifiedUser, profile: UserProfile | null): PersonProperties => ({
  $set: { email: user.email || '', ...(profile?.korean_level && { korean_level: profile.korean_level }) },
  $set_once: { created_at: user.created_at },
})

function sendPostHogIdentify(
  client: AnalyticsClient,
  user: IdentifiedUser,
  properties: PersonProperties,
  loggerContext: string,
) {
  const data = { userId: user.id }
  const fingerprint = JSON.stringify({ properties, userId: user.id })
  if (fingerprint === lastFingerprint) {
    LoggerService.info(loggerContext, 'PostHog identify skipped; identity is current', data)
    return
  }
  try {
    client.identify(user.id, properties)
    lastFingerprint = fingerprint
  } catch (error) {
    LoggerService.warn(loggerContext, 'PostHog identify call failed', { error, ...data })
  }
}

/** Tells product analytics who an identified learner is. Yields the profile, null when it can't be loaded. */
export async function identifyUserInPostHog(
  client: AnalyticsClient | null | undefined,
  user: IdentifiedUser,
  { loggerContext = 'useAuthFlow' }: { loggerContext?: string } = {},
): Promise<UserProfile | null> {
  const data = { userId: user.id }
  if (client) sendPostHogIdentify(client, user, buildIdentifyProperties(user, null), loggerContext)
  else LoggerService.warn(loggerContext, 'PostHog identify skipped; client unavailable', data)

  let profile: UserProfile | null
  try {
    profile = await useAppStore.getState().loadUserProfile()
  } catch (error) {
    LoggerService.warn(loggerContext, 'PostHog profile enrichment failed', { error, ...data })
    return null
  }
  if (client) sendPostHogIdentify(client, user, buildIdentifyProperties(user, profile), loggerContext)
  LoggerService.info(loggerContext, 'PostHog user identified')
  return profile
}

export async function flushPostHog(
  client: AnalyticsClient | null | undefined,
  loggerContext: string,
): Promise<void> {
  try {
    await client?.flush()
  } catch (error) {
    LoggerService.warn(loggerContext, 'PostHog flush failed', { error })
  }
}

/** At every sign-out: the next learner is told anew. */
export function resetAuthPostHogIdentityForTests(): void {
  lastFingerprint = null
}
