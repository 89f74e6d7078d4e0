import { createContext, type ReactNode, useContext, useMemo, useRef, useState } from 'react'
import { NpsEvents } from '@/core/analyticsEvents'
import { shouldDisableSurveyUi } from '@/core/buildEnv'
import { useInterruption } from '@/core/interruptions'
import { LoggerService } from '@/core/loggerService'
import { captureEvent } from '@/core/usePostHogCapture'
import { openNpsModalRoute } from '@/navigation/modalRouteOpeners'
import { useModalRoute } from '@/navigation/useModalRoute'
import type { AnalyticsProperties } from '@/platform/analytics/types'
import { describeNpsContext, npsContextKey } from './model/nps'
import type { NpsModalContentProps } from './NpsModalContent'
import type { NpsSurveyContext } from './types'

interface Nps {
  /** Whether the survey opened. Only then `onDismiss` follows, once, however it is closed. */
  triggerNps: (context: NpsSurveyContext, onDismiss?: () => void) => Promise<boolean>
  shouldShowNps: () => Promise<boolean>
}

/** A trigger during a showing changes what is asked about, and waits for the same end. */
type Showing = { number: number; context: NpsSurveyContext; waiting: ((() => void) | undefined)[] }

const Context = createContext<Nps | null>(null)

const shouldShowNps = async () => !shouldDisableSurveyUi()

const track = (event: string, context: NpsSurveyContext, answer?: AnalyticsProperties) =>
  captureEvent(event, {
    ...describeNpsContext(context),
    ...answer,
    $screen_name: 'NpsModal',
    timestamp: new Date().toISOString(),
  })

function NpsModal(props: NpsModalContentProps & { visible: boolean }) {
  useInterruption(true, 'surveyNow')
  useModalRoute(openNpsModalRoute, props, 'onClose')
  return null
}

export function NpsProvider({ children }: { children: ReactNode }) {
  const [showing, setShowing] = useState<Showing | null>(null)
  const current = useRef(showing)

  const value = useMemo((): Nps => {
    let showings = 0
    return {
      shouldShowNps,
      async triggerNps(context, onDismiss) {
        if (!(await shouldShowNps())) return false
        const before = current.current
        if (!before) showings += 1
        if (!before || npsContextKey(before.context) !== npsContextKey(context))
          track(NpsEvents.MODAL_SHOW, context)
        current.current = { number: showings, context, waiting: [...(before?.waiting ?? []), onDismiss] }
        setShowing(current.current)
        return true
      },
    }
  }, [])

  const close = (event: string, answer: AnalyticsProperties) => {
    const ended = current.current
    if (!ended) return
    track(event, ended.context, answer)
    current.current = null
    setShowing(null)
    for (const onDismiss of ended.waiting) onDismiss?.()
  }

  return (
    <Context.Provider value={value}>
      {children}
      {showing && (
        <NpsModal
          key={showing.number}
          visible
          context={showing.context}
          onClose={(score) => close(NpsEvents.MODAL_DISMISS, { score })}
          onSubmit={({ score, length, text }) => {
            LoggerService.info('NpsContext', 'NPS submission completed')
            close(NpsEvents.SUBMIT, { score, lesson_length: length, feedback_text: text })
          }}
        />
      )}
    </Context.Provider>
  )
}

export function useNps(): Nps {
  const value = useContext(Context)
  if (!value) throw new Error('useNps must be used within an NpsProvider')
  return value
}
