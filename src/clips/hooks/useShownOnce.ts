import { useEffect, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { useAppStore } from '@/core/useAppStore'
import { asyncStore } from '@/platform/asyncStore'

const GUIDE_KEYS = ['shorts_first_visit', '@tutorial_guide_shown_v77']
const INVITATION_KEYS = ['free_tutoring_modal_shown']

const mark = (keys: string[]) => Promise.all(keys.map((key) => asyncStore.set(key, 'true')))

/** Becomes true when it is due and none of the keys is set. A store that can't be read shows nothing. */
function useUnlessMarked(keys: string[], isDue: boolean) {
  const [visible, setVisible] = useState(false)
  useEffect(() => {
    if (!isDue) return
    let isCurrent = true
    Promise.all(keys.map((key) => asyncStore.get(key))).then(
      (marks) => isCurrent && !marks.some(Boolean) && setVisible(true),
      () => {},
    )
    return () => {
      isCurrent = false
    }
  }, [keys, isDue])
  return [visible && isDue, () => setVisible(false)] as const
}

/** The guide to swiping: once in an installation. */
export function useFirstVisitGuide(isDue: boolean) {
  const [visible, close] = useUnlessMarked(GUIDE_KEYS, isDue)
  useEffect(() => {
    if (visible) mark(GUIDE_KEYS).catch(() => {})
  }, [visible])
  return { visible, close }
}

/** The invitation that a link may ask for: until it has been answered once. */
export function useFreeTutoringInvitation(isAsked: boolean, onAnswered?: () => void) {
  const hasProfile = useAppStore((state) => !!state.userProfile)
  const [visible, hide] = useUnlessMarked(INVITATION_KEYS, isAsked && hasProfile)
  const close = async () => {
    hide()
    await mark(INVITATION_KEYS).catch((error) =>
      LoggerService.error('VideoScreen', 'Failed to save free tutoring modal flag', error),
    )
    onAnswered?.()
  }
  return { visible, close }
}
