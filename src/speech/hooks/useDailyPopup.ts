import { useEffect, useState, useSyncExternalStore } from 'react'
import { useInterruption } from '@/core/interruptions'
import { LoggerService } from '@/core/loggerService'
import { asyncStore } from '@/platform/asyncStore'
import { scripts } from '@/platform/scripts'
import { listenToPracticeAddOns, practiceAddOns } from '../practiceAddOns'
import type { PronunciationContext } from '../types'

const DAILY_POPUP_STORAGE_KEY = '@pronunciation_daily_popup_shown4'

const warn = (error: unknown) =>
  LoggerService.error('PronunciationAssessmentModal', 'Error checking popup status', error)

/**
 * In the first practice of a day, conversations aside, until it is closed. It waits for other hints, and stays
 * away while its place is taken: by the learner's words, or by the way on without speaking.
 */
export function useDailyPopup(context: PronunciationContext | undefined, isPlaceTaken: boolean) {
  const [isDue, setDue] = useState(false)
  // A browser may still be fetching it: then the next practice shows it.
  const [isFetched] = useState(scripts.hasAll)
  const isRegistered = useSyncExternalStore(listenToPracticeAddOns, () => !!practiceAddOns.DailyPopup)
  const isWanted = context !== 'conversation' && isFetched && isRegistered && !isPlaceTaken
  useEffect(() => {
    if (!isWanted) return
    let isOver = false
    asyncStore
      .get(DAILY_POPUP_STORAGE_KEY)
      .then((day) => !isOver && setDue(day !== new Date().toDateString()))
      .catch(warn)
    return () => {
      isOver = true
    }
  }, [isWanted])
  const isShown = useInterruption(isDue && isWanted)
  useEffect(() => {
    if (isShown) asyncStore.set(DAILY_POPUP_STORAGE_KEY, new Date().toDateString()).catch(warn)
  }, [isShown])
  return { isShown, close: () => setDue(false) }
}
