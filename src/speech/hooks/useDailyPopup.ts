import { useEffect, useState, useSyncExternalStore } from 'react'
import { LoggerService } from '@/core/loggerService'
import { asyncStore } from '@/platform/asyncStore'
import { listenToPracticeAddOns, practiceAddOns } from '../practiceAddOns'
import type { PronunciationContext } from '../types'

const DAILY_POPUP_STORAGE_KEY = '@pronunciation_daily_popup_shown4'

/** True over the first practice of a day, conversations aside, until it is closed. */
export function useDailyPopup(context: PronunciationContext | undefined) {
  const [isShown, setShown] = useState(false)
  const isRegistered = useSyncExternalStore(listenToPracticeAddOns, () => !!practiceAddOns.DailyPopup)
  const isWanted = context !== 'conversation' && isRegistered
  useEffect(() => {
    if (!isWanted) return
    let isOver = false
    const today = new Date().toDateString()
    const check = async () => {
      if ((await asyncStore.get(DAILY_POPUP_STORAGE_KEY)) === today || isOver) return
      setShown(true)
      await asyncStore.set(DAILY_POPUP_STORAGE_KEY, today)
    }
    check().catch((error: unknown) =>
      LoggerService.error('PronunciationAssessmentModal', 'Error checking popup status', error),
    )
    return () => {
      isOver = true
    }
  }, [isWanted])
  return { isShown: isShown && isWanted, close: () => setShown(false) }
}
