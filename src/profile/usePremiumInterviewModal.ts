import { usePathname } from 'expo-router'
import { useEffect, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { markAsShown, useUnlessMarked } from '@/core/useUnlessMarked'
import { InterviewService } from './services/interviewService'

const ANSWERED_KEYS = ['premium_interview_modal_shown_v4']

/**
 * The offer of a free session that the app makes by itself, until it has been answered once. It comes on the learner's
 * own page, where it interrupts no story, and only if there is a page to book the session.
 */
export function usePremiumInterviewModal() {
  const isOnOwnPage = usePathname() === '/me'
  const [hasBeenThere, setBeenThere] = useState(false)
  if (isOnOwnPage && !hasBeenThere) setBeenThere(true)
  const [isOffered, setOffered] = useState(false)
  useEffect(() => {
    if (hasBeenThere) void InterviewService.hasBookingPage().then(setOffered)
  }, [hasBeenThere])

  // Its sheet has an address of its own.
  const [isOpen, setOpen] = useState(false)
  const [visible] = useUnlessMarked(ANSWERED_KEYS, isOffered && (isOnOwnPage || isOpen))
  if (visible !== isOpen) setOpen(visible)

  const close = () => {
    setOffered(false)
    markAsShown(ANSWERED_KEYS).catch((error) =>
      LoggerService.error('PremiumInterviewModal', 'Failed to save the answer', error),
    )
  }
  return { visible, close, claim: close }
}
