import { useEffect, useRef, useState } from 'react'
import { ChatEvents } from '@/core/analyticsEvents'
import { shouldDisableSurveyUi } from '@/core/buildEnv'
import { hasJustBeenSurveyed, useInterruption } from '@/core/interruptions'
import { LoggerService } from '@/core/loggerService'
import { useLatestRef } from '@/core/useLatestRef'
import { captureEvent } from '@/core/usePostHogCapture'
import { withTimeLimit } from '@/core/withTimeLimit'
import type { AnalyticsProperties } from '@/platform/analytics/types'
import { asyncStore } from '@/platform/asyncStore'
import { scripts } from '@/platform/scripts'
import type { ChatExitSurveyModalProps } from './ChatExitSurveyModal'

const CATEGORY = 'ChatRoomScreen'
const LAST_SHOWN_KEY = 'chat-exit-survey:last-shown-date'
const READ_MS = 1000

const today = () => new Date().toDateString()

async function isDue(): Promise<boolean> {
  // Nobody waits for a question: a browser may still be fetching it, or have lost its connection.
  if (shouldDisableSurveyUi() || hasJustBeenSurveyed() || !scripts.hasAll()) return false
  try {
    return (await withTimeLimit(asyncStore.get(LAST_SHOWN_KEY), READ_MS)) !== today()
  } catch (error) {
    LoggerService.error(CATEGORY, 'Failed to read exit survey daily flag', error)
    return false
  }
}

type ChatExitSurveyOptions = { trackingProperties: AnalyticsProperties; onLeave: () => void }

/** The way out of a chat room: `requestExit` asks once a day how it was, and ends in `onLeave` in every case. */
export function useChatExitSurvey(options: ChatExitSurveyOptions): {
  requestExit: () => Promise<void>
  survey: ChatExitSurveyModalProps
} {
  const latest = useLatestRef(options)
  const [visible, setVisible] = useState(false)
  useInterruption(visible, 'surveyNow')
  const isAsking = useRef(false)
  useEffect(
    () => () => {
      isAsking.current = false
    },
    [],
  )

  const track = (event: string, answer?: AnalyticsProperties) =>
    captureEvent(event, { ...latest.current.trackingProperties, ...answer })
  const leave = () => {
    isAsking.current = false
    latest.current.onLeave()
  }
  const finish = (event: string, answer?: AnalyticsProperties) => {
    setVisible(false)
    asyncStore
      .set(LAST_SHOWN_KEY, today())
      .catch((error: unknown) =>
        LoggerService.error(CATEGORY, 'Failed to persist exit survey daily flag', error),
      )
    track(event, answer)
    if (isAsking.current) leave()
  }

  return {
    async requestExit() {
      if (isAsking.current) return
      isAsking.current = true
      const shouldAsk = await isDue()
      // The room is gone already.
      if (!isAsking.current) return
      if (!shouldAsk) return leave()
      setVisible(true)
      track(ChatEvents.EXIT_SURVEY_VIEW)
    },
    survey: {
      visible,
      onSubmit: ({ rating, reason, reasonIndex }) =>
        finish(ChatEvents.EXIT_SURVEY_SUBMIT, {
          rating,
          reason: reason ?? null,
          reason_index: reasonIndex ?? null,
          has_comment: false,
          comment: null,
        }),
      onSkip: () => finish(ChatEvents.EXIT_SURVEY_SKIP),
    },
  }
}
