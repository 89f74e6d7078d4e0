import { useCallback, useEffect, useState } from 'react'
import { useInterruption } from '@/core/interruptions'
import { LoggerService } from '@/core/loggerService'
import { canStillBeAllowed, NotificationService } from '@/notifications/notificationService'
import { asyncStore } from '@/platform/asyncStore'
import { links } from '@/platform/links'

const CATEGORY = 'CourseItemCompletionScreen'
const SHOWN_KEY = '@lesson_notification_prompt_shown_once'

export type NotificationPromptState = 'request' | 'denied'
type Track = (action: 'shown' | 'accepted' | 'denied' | 'dismissed', courseId?: string) => void

/** Asks once on each device whether the learner wants study reminders. */
export function useCourseItemCompletionNotificationPrompt({
  courseId,
  trackItemCompletionNotificationPrompt: track,
}: {
  courseId?: string
  trackItemCompletionNotificationPrompt: Track
}) {
  const [prompt, setPrompt] = useState<NotificationPromptState | null>(null)

  useEffect(() => {
    let isCurrent = true
    const check = async () => {
      if (!canStillBeAllowed(await NotificationService.getPermissionStatus())) return
      if ((await asyncStore.get(SHOWN_KEY)) !== '1' && isCurrent) setPrompt('request')
    }
    check().catch((error: unknown) =>
      LoggerService.error(CATEGORY, 'Failed to check notification prompt', error),
    )
    return () => {
      isCurrent = false
    }
  }, [])

  const isShown = useInterruption(prompt !== null)
  useEffect(() => {
    if (!isShown) return
    asyncStore.set(SHOWN_KEY, '1').catch(() => {})
    track('shown', courseId)
  }, [isShown, courseId, track])

  const handleReceiveAlerts = useCallback(async () => {
    try {
      if (!(await NotificationService.getPermissionStatus()).canAskAgain) {
        setPrompt('denied')
        track('denied', courseId)
        return
      }
      const { granted } = await NotificationService.requestPermissions()
      if (granted) void NotificationService.scheduleDailyReminders()
      track(granted ? 'accepted' : 'denied', courseId)
    } catch (error) {
      LoggerService.error(CATEGORY, 'Failed to request notification permission', error)
    }
    setPrompt(null)
  }, [courseId, track])

  const handleConfirmSettings = useCallback(() => {
    links.openSettings().catch(() => {})
    track('accepted', courseId)
    setPrompt(null)
  }, [courseId, track])

  const handleDismissNotificationPrompt = useCallback(() => {
    track('dismissed', courseId)
    setPrompt(null)
  }, [courseId, track])

  return {
    prompt: isShown ? prompt : null,
    handleReceiveAlerts,
    handleConfirmSettings,
    handleDismissNotificationPrompt,
  }
}
