import type { AttributionRecord } from '@/platform/attribution/types'
import { extractReferralCodeFromUrl } from '@/profile/pendingReferralCode'

const BARE_CODE = /^[a-z0-9]{4,32}$/i

/** The first field that holds a code: in a link, or as the bare text. A link without one holds none. */
export function referralCodeOf({ deeplink, deeplinkUrl, sub_id }: AttributionRecord): string | null {
  for (const field of [deeplink, deeplinkUrl, sub_id]) {
    const text = field?.trim()
    if (!text) continue
    const code = extractReferralCodeFromUrl(text) ?? (BARE_CODE.test(text) ? text : null)
    if (code) return code
  }
  return null
}
