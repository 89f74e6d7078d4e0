import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { INTERVIEW_BOOKING_URL } from '@/core/outsideLinks'
import { waitAtMost } from '@/core/wait'
import { confirmDialog } from '@/platform/dialog'
import { InterviewService } from '../services/interviewService'
import { openBookingPage } from '../services/openBookingPage'

/** A browser opens a page only right after a touch. */
const FRESH_LINK_MS = 800

/** Opens the booking page, once however often it is asked, and tells `onClaim`. */
export function useInterviewClaim(onClaim: () => void): () => Promise<void> {
  const { t } = useTranslation('feedback')
  const sheet = useRef({ link: INTERVIEW_BOOKING_URL, isOpen: false, isClaiming: false }).current
  useEffect(() => {
    sheet.isOpen = true
    void InterviewService.getInterviewUrl().then((link) => Object.assign(sheet, { link }))
    return () => {
      sheet.isOpen = false
    }
  }, [sheet])

  return async () => {
    if (sheet.isClaiming) return
    sheet.isClaiming = true
    const fresh = await waitAtMost(InterviewService.getInterviewUrl(sheet.link), FRESH_LINK_MS)
    if (!sheet.isOpen) return
    sheet.link = fresh ?? sheet.link
    const outcome = await openBookingPage(sheet.link)
    if (outcome === 'opened') return onClaim()
    await confirmDialog(
      outcome === 'badLink'
        ? { title: t('premiumInterview.error'), text: t('premiumInterview.failedToOpenCalendar') }
        : { title: t('premiumInterview.unableToOpenLink'), text: t('premiumInterview.browserNotInstalled') },
    )
    sheet.isClaiming = false
  }
}
