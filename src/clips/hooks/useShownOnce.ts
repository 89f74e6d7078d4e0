import { LoggerService } from '@/core/loggerService'
import { useAppStore } from '@/core/useAppStore'
import { markAsShown, useShownOnce, useUnlessMarked } from '@/core/useUnlessMarked'

const GUIDE_KEYS = ['shorts_first_visit', '@tutorial_guide_shown_v77']
const INVITATION_KEYS = ['free_tutoring_modal_shown']

/** The guide to swiping: once in an installation. */
export const useFirstVisitGuide = (isDue: boolean) => useShownOnce(GUIDE_KEYS, isDue)

/** The invitation that a link may ask for: until it has been answered once. */
export function useFreeTutoringInvitation(isAsked: boolean, onAnswered?: () => void) {
  const hasProfile = useAppStore((state) => !!state.userProfile)
  const [visible, hide] = useUnlessMarked(INVITATION_KEYS, isAsked && hasProfile)
  const close = async () => {
    hide()
    await markAsShown(INVITATION_KEYS).catch((error) =>
      LoggerService.error('VideoScreen', 'Failed to save free tutoring modal flag', error),
    )
    onAnswered?.()
  }
  return { visible, close }
}
