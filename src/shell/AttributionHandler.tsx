import { useEffect } from 'react'
import { LoggerService } from '@/core/loggerService'
import { attribution } from '@/platform/attribution'
import {
  extractReferralCodeFromUrl,
  getPendingReferralCode,
  setPendingReferralCode,
} from '@/profile/pendingReferralCode'
import { referralCodeOf } from './referralCodeOf'

/** Keeps the referral code of an invitation until the learner signs in. It never opens a screen. */
export function AttributionHandler() {
  useEffect(() => {
    attribution.onDeepLink((url) => {
      LoggerService.info('AirbridgeDeepLinkHandler', 'Deep link received')
      const code = extractReferralCodeFromUrl(url)
      if (code) setPendingReferralCode(code)
    })
    attribution.onAttribution((record) => {
      LoggerService.info('AirbridgeDeepLinkHandler', 'Attribution received')
      const code = referralCodeOf(record)
      if (code && !getPendingReferralCode()) setPendingReferralCode(code)
    })
  }, [])
  return null
}
