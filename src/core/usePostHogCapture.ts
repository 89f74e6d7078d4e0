import { useMemo } from 'react'
import { CourseEvents } from '@/core/analyticsEvents'
import { shouldCaptureProgressFlowAnalytics } from '@/core/buildEnv'
import { MetaAppEventsService } from '@/core/metaAppEventsService'
import { analytics } from '@/platform/analytics'
import type { AnalyticsProperties } from '@/platform/analytics/types'

export type CaptureEvent = (event: string, properties?: AnalyticsProperties) => void

/**
 * Sends one named event. Some hold what a learner has said or written: `docs/on-a-phone.md` lists for the stores
 * what the app collects.
 */
export const captureEvent: CaptureEvent = (event, properties) => {
  if (event === CourseEvents.PROGRESS_FLOW_CHECKPOINT && !shouldCaptureProgressFlowAnalytics()) return
  analytics.capture(event, properties)
  MetaAppEventsService.capturePostHogEvent(event, properties)
}

/** `capture` never changes, so effects and handlers may list it. */
export function usePostHogCapture(): { capture: CaptureEvent } {
  return useMemo(() => ({ capture: captureEvent }), [])
}
