import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import { PmfSurveyEvents } from '@/core/analyticsEvents'
import { useInterruption } from '@/core/interruptions'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import { captureEvent } from '@/core/usePostHogCapture'
import { openPmfSurveyModalRoute } from '@/navigation/modalRouteOpeners'
import { useModalRoute } from '@/navigation/useModalRoute'
import type { PmfSurveyModalContentProps } from './PmfSurveyModalContent'
import type { PmfSurveyResult } from './types'

interface PmfSurvey {
  /** Shows the survey to a learner for whom it is due, and says whether it did. It is due for nobody at present. */
  triggerPmfSurvey: () => Promise<boolean>
  /** Shows it, due or not. */
  showPmfSurvey: (daysSinceCreation: number) => void
}

const Context = createContext<PmfSurvey | null>(null)

const markSurveyShown = (submitted: boolean) =>
  MMKVStorageService.setItem(
    'pmf-survey-state-v1',
    JSON.stringify({ shown_at: new Date().toISOString(), submitted }),
  )

function PmfSurveyModal(props: PmfSurveyModalContentProps & { visible: boolean }) {
  useInterruption(true, 'surveyNow')
  useModalRoute(openPmfSurveyModalRoute, props, 'onClose')
  return null
}

export function PmfSurveyProvider({ children }: { children: ReactNode }) {
  /** The age of the account, while the survey shows. */
  const [days, setDays] = useState<number | null>(null)
  const value = useMemo(() => ({ triggerPmfSurvey: async () => false, showPmfSurvey: setDays }), [])

  const track = (event: string, answers?: PmfSurveyResult, step?: number) =>
    captureEvent(event, {
      step,
      disappointment: answers?.disappointment,
      reason_text: answers?.reasonText,
      improvement_text: answers?.improvementText,
      days_since_creation: days,
      $screen_name: 'PmfSurvey',
      timestamp: new Date().toISOString(),
    })

  return (
    <Context.Provider value={value}>
      {children}
      {days !== null && (
        <PmfSurveyModal
          visible
          onStepComplete={(step, answers) => track(PmfSurveyEvents.STEP_COMPLETE, answers, step)}
          onClose={(answers) => {
            track(PmfSurveyEvents.MODAL_DISMISS, answers)
            setDays(null)
          }}
          onSubmit={(answers) => {
            track(PmfSurveyEvents.SUBMIT, answers)
            void markSurveyShown(true)
            setDays(null)
          }}
        />
      )}
    </Context.Provider>
  )
}

export function usePmfSurvey(): PmfSurvey {
  const value = useContext(Context)
  if (!value) throw new Error('usePmfSurvey must be used within a PmfSurveyProvider')
  return value
}
