import { isConnectionFailure } from '@/core/connectionFailure'
import { i18n } from '@/core/i18n'
import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'
import { STORE_LISTING_URL } from '@/core/outsideLinks'
import { readRow } from '@/core/readRows'
import { boolean, type Infer, nullable, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { withTimeLimit } from '@/core/withTimeLimit'
import { attribution } from '@/platform/attribution'
import { share } from '@/platform/share'
import { getPendingReferralCode, setPendingReferralCode } from './pendingReferralCode'

const CATEGORY = 'ReferralService'
const LINK_LIMIT_MS = 5000

const CodeSchema = row({ referral_code: nullable(text) })
const SignupSchema = row({ success: boolean, inviter_id: nullable(text), error_message: nullable(text) })
export type ReferralSignupResult = Infer<typeof SignupSchema>

async function getOrCreateReferralCode(userId: string): Promise<string | null> {
  try {
    const call = SupabaseService.getClient().rpc('get_or_create_referral_code', { p_user_id: userId })
    return (await readRow(CodeSchema, call, CATEGORY))?.referral_code ?? null
  } catch (error) {
    LoggerService.error(CATEGORY, 'getOrCreateReferralCode error', error)
    return null
  }
}

async function processReferralSignup(userId: string, code: string): Promise<ReferralSignupResult> {
  const call = SupabaseService.getClient().rpc('process_referral_signup', {
    p_invitee_id: userId,
    p_referral_code: code,
  })
  const result = await readRow(SignupSchema, call, CATEGORY).catch((error: unknown) => {
    throw new Error(`Failed to process referral: ${messageOf(error)}`, { cause: error })
  })
  return result ?? { success: false, inviter_id: null, error_message: 'No result returned' }
}

let codeUnderWay: string | null = null

/**
 * A stored code counts once, whatever the backend answers. Null without a code, and after a failure. What a lost
 * connection has kept back is tried again at the next start.
 */
async function processPendingReferral(userId: string): Promise<ReferralSignupResult | null> {
  const code = getPendingReferralCode()
  if (!code || code === codeUnderWay) return null
  codeUnderWay = code
  let isAnswered = true
  try {
    return await processReferralSignup(userId, code)
  } catch (error) {
    isAnswered = !isConnectionFailure((error as Error).cause)
    if (isAnswered) LoggerService.error(CATEGORY, 'Failed to process pending referral', error)
    else LoggerService.warn(CATEGORY, 'Referral code waits for a connection')
    return null
  } finally {
    codeUnderWay = null
    // A newer one may have come meanwhile.
    if (isAnswered && getPendingReferralCode() === code) setPendingReferralCode(null)
  }
}

const buildFallbackUrl = (code: string): string =>
  `${STORE_LISTING_URL}${STORE_LISTING_URL.includes('?') ? '&' : '?'}referral_code=${code}`

/** A tracking link with the learner's code; the store's page when none can be had in time. */
async function createReferralLink(userId: string): Promise<string> {
  const code = await getOrCreateReferralCode(userId)
  if (!code) throw new Error('Failed to generate referral code')
  try {
    const link = attribution.createLink({
      channel: 'referral',
      campaign: 'friend_invite',
      deepLink: `dedevu://referral?code=${code}`,
      subId: code,
      androidFallback: STORE_LISTING_URL,
    })
    return (await withTimeLimit(link, LINK_LIMIT_MS)) ?? buildFallbackUrl(code)
  } catch (error) {
    LoggerService.warn(CATEGORY, 'No tracking link was made', { error })
    return buildFallbackUrl(code)
  }
}

/** False when the learner closed the sheet. */
async function shareReferralLink(userId: string): Promise<boolean> {
  try {
    const link = await createReferralLink(userId)
    const outcome = await share({
      title: i18n.t('profile:referral.title'),
      text: `${i18n.t('profile:referral.message')}\n\n${link}`,
    })
    return outcome !== 'dismissed'
  } catch (error) {
    LoggerService.error(CATEGORY, 'Share failed', error)
    throw error
  }
}

export const ReferralService = {
  getOrCreateReferralCode,
  processReferralSignup,
  processPendingReferral,
  buildFallbackUrl,
  createReferralLink,
  shareReferralLink,
}
