import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'
import { inTime, readRow } from '@/core/readRows'
import { anything, list, row, text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'
import { wait } from '@/core/wait'
import { AuthService } from '@/learner/authService'
import { AuthStateManager } from '@/learner/authStateManager'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { fingerprintQASessionRefreshToken, getAccessTokenSubject } from '../model/tokens'
import type { QAPersona, QAScenarioRequest } from '../model/types'

const CATEGORY = 'QAScenarioRunner'
const KEPT_ATTEMPTS = 50
const attempts = storedRecord(list(anything), 'qa.sessionRefreshTokenAttempts.v1')

const currentUserId = async () => (await AuthService.getSession())?.user.id

/** False when the token has been tried before. It doesn't wait, so two runs never both get true. */
export function markQASessionRefreshTokenAttempted(refreshToken: string): boolean {
  const fingerprint = fingerprintQASessionRefreshToken(refreshToken)
  const known = (attempts.read() ?? []).filter((entry) => typeof entry === 'string')
  if (known.includes(fingerprint)) return false
  attempts.write([...known, fingerprint].slice(-KEPT_ATTEMPTS))
  return true
}

async function hasActiveQASessionForAccessToken(accessToken: string): Promise<boolean> {
  return (await currentUserId()) === getAccessTokenSubject(accessToken)
}

async function applySessionTokensOnce(accessToken: string, refreshToken: string): Promise<boolean> {
  const isNew = markQASessionRefreshTokenAttempted(refreshToken)
  if (await hasActiveQASessionForAccessToken(accessToken)) {
    LoggerService.info(
      CATEGORY,
      'Skipping QA session tokens because the matching session is already active',
      {
        userId: getAccessTokenSubject(accessToken),
      },
    )
    return true
  }
  if (!isNew) {
    LoggerService.warn(
      CATEGORY,
      'Ignoring already attempted QA session refresh token without an active matching session',
    )
    return false
  }
  await AuthService.setSessionTokens({ accessToken, refreshToken })
  return true
}

/** Pauses before it looks: the app takes note of a sign-out a moment later, and clears the onboarding record then. */
async function waitForSignedOutSession(tries = 10, delay = 100): Promise<void> {
  for (let left = tries; left > 0; left -= 1) {
    await wait(delay)
    if (!(await currentUserId())) return
  }
}

async function waitForAuthenticatedDbSessionReady(tries = 10, delay = 150): Promise<void> {
  let problem = ''
  for (let left = tries; left > 0; left -= 1) {
    const userId = await currentUserId()
    try {
      const profiles = SupabaseService.getClient().from('user_profiles').select('id')
      if (userId && (await readRow(row({ id: text }), profiles.eq('id', userId), CATEGORY))) return
    } catch (error) {
      problem = `: ${messageOf(error)}`
    }
    await wait(delay)
  }
  throw new Error(`QA authenticated session did not stabilize for protected reads${problem}`)
}

async function addDueReview(userId: string): Promise<void> {
  const client = SupabaseService.getClient()
  const words = client.from('word_media').select('storage_key')
  const word = await readRow(
    row({ storage_key: text }),
    words.order('has_audio', { ascending: false }).order('storage_key').limit(1),
    CATEGORY,
  )
  if (!word) throw new Error('No word_media row available for review-ready QA bootstrap')
  const { error } = await inTime(
    client.from('user_reviews').insert({
      user_id: userId,
      content_id: null,
      word_media_key: word.storage_key,
      srs_stage: 0,
      next_review_at: new Date(Date.now() - 60_000).toISOString(),
      last_reviewed_at: null,
      status: 'due',
    }),
  )
  if (error) throw error
}

/** A new anonymous learner, who has learned nothing yet. A write that is refused fails the run. */
async function bootstrapLocalPersona(persona: QAPersona | undefined, scenarioId: string): Promise<void> {
  // An anonymous learner at step 1 is held on the landing; one who has begun may move freely.
  await OnboardingSessionService.reset()
  await OnboardingSessionService.updateSession({ preCourseStep: 2 })
  const { user } = await inTime(AuthService.signInAnonymously())
  await AuthStateManager.refreshCurrentSession()
  if (!user) throw new Error(`Unable to bootstrap local QA persona for ${scenarioId}`)
  await SupabaseService.completeOnboarding()
  await useAppStore.getState().loadUserProfile({ force: true })
  if (persona === 'review-ready') await addDueReview(user.id)
}

/** Gives the app the session that a scenario needs. False: its tokens were used before and their session is gone. */
export async function applySessionBootstrap(request: QAScenarioRequest): Promise<boolean> {
  const { scenario, accessToken, refreshToken } = request
  if (scenario.resetSessionBeforeStart) {
    await OnboardingSessionService.reset()
    if (!accessToken || !refreshToken) {
      await AuthService.signOut()
      await waitForSignedOutSession()
    }
  }
  if (scenario.anonymousBootstrap) {
    await OnboardingSessionService.setSession(scenario.anonymousBootstrap)
    await inTime(AuthService.signInAnonymously())
    await AuthStateManager.refreshCurrentSession()
    return true
  }
  if (!scenario.requiresAuthenticatedSession) return true

  if (!accessToken && !refreshToken) {
    if (scenario.requiresNonAnonymousSession)
      throw new Error(`QA scenario ${scenario.id} requires non-anonymous bootstrap tokens`)
    await bootstrapLocalPersona(scenario.persona, scenario.id)
    return true
  }
  if (!accessToken || !refreshToken)
    throw new Error(`QA scenario ${scenario.id} requires access and refresh tokens`)
  if (!(await applySessionTokensOnce(accessToken, refreshToken))) return false
  await AuthStateManager.refreshCurrentSession()
  await waitForAuthenticatedDbSessionReady()
  return true
}
