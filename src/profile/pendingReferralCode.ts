import { LoggerService } from '@/core/loggerService'
import { openStore } from '@/platform/keyValueStore'

const KEY = 'dede-vu-pending-referral-code'
const store = () => openStore('dede-vu-referral-storage')

/** The code of an invitation, kept until somebody signs in. */
export function setPendingReferralCode(code: string | null | undefined) {
  try {
    if (code) store().set(KEY, code)
    else store().remove(KEY)
  } catch (error) {
    LoggerService.error('ReferralService', 'Failed to save pending referral code', error)
  }
}

export function getPendingReferralCode(): string | null {
  try {
    return store().getString(KEY) || null
  } catch (error) {
    LoggerService.error('ReferralService', 'Failed to read pending referral code', error)
    return null
  }
}

/** Reads the code out of an invitation link, or out of a text that holds "?code=…". */
export function extractReferralCodeFromUrl(link: string): string | null {
  const query = /^[a-z][a-z0-9+.-]*:[^?#]*\?([^#]*)/i.exec(link.trim())?.[1]
  if (query !== undefined) {
    const params = new URLSearchParams(query)
    return params.get('code') || params.get('referral_code') || null
  }
  return /[?&]code=([a-z0-9]+)/i.exec(link)?.[1] ?? null
}
