import { useEffect, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { untilFetched } from '@/core/untilFetched'
import { useAppStore } from '@/core/useAppStore'
import { registerSignInHandlers } from '@/learner/signInHandlers'
import { attribution } from '@/platform/attribution'
import {
  extractReferralCodeFromUrl,
  getPendingReferralCode,
  setPendingReferralCode,
} from '@/profile/pendingReferralCode'
import { referralCodeOf } from './referralCodeOf'

/** What the invitation has given the learner stands in their profile. */
async function redeem(userId: string): Promise<void> {
  const { ReferralService } = await untilFetched(() => import('@/profile/referralService'))
  const result = await ReferralService.processPendingReferral(userId)
  if (result?.success) await useAppStore.getState().loadUserProfile({ force: true })
  else if (result)
    LoggerService.info('AuthStateManager', 'Referral not processed', { error: result.error_message })
}

/** Keeps the referral code of an invitation and redeems it once the learner is signed in. It never opens a screen. */
export function AttributionHandler() {
  const [pendingCode, setPendingCode] = useState(getPendingReferralCode)
  useEffect(() => {
    const keep = (code: string) => {
      setPendingReferralCode(code)
      setPendingCode(code)
    }
    attribution.onDeepLink((url) => {
      LoggerService.info('AirbridgeDeepLinkHandler', 'Deep link received', { url })
      const code = extractReferralCodeFromUrl(url)
      if (code) keep(code)
    })
    attribution.onAttribution((record) => {
      LoggerService.info('AirbridgeDeepLinkHandler', 'Attribution received', { attribution: record })
      const deeplink = record.deeplink || record.deeplinkUrl || record.sub_id
      if (deeplink)
        LoggerService.info('AirbridgeDeepLinkHandler', 'Found deeplink in attribution', { deeplink })
      const code = referralCodeOf(record)
      if (code && !getPendingReferralCode()) keep(code)
    })
  }, [])
  // Link and sign-in come in either order: a handler that registers late hears of the sign-in at once.
  useEffect(() => (pendingCode ? registerSignInHandlers({ onSignIn: redeem }) : undefined), [pendingCode])
  return null
}
