import { useMemo } from 'react'
import { CourseEvents } from '@/core/analyticsEvents'
import { shouldCaptureProgressFlowAnalytics } from '@/core/buildEnv'
import { MetaAppEventsService } from '@/core/metaAppEventsService'
import { analytics } from '@/platform/analytics'
import type { AnalyticsProperties } from '@/platform/analytics/types'

export type CaptureEvent = (event: string, properties?: AnalyticsProperties) => void

/** Sends one named event. Nothing that identifies a person and no spoken or written text goes into it. */
export const captureEvent: CaptureEvent = (event, properties) => {
  if (event === CourseEvents.PROGRESS_FLOW_CHECKPOINT && !shouldCaptureProgressFlowAnalytics()) return
  analytics.capture(event, properties)
  MetaAppEventsService.capturePostHogEvent(event, properties)
}

/** `capture` never changes, so effects and handlers may list it. */
export function usePostHogCapture(): { capture: CaptureEvent } {
  return useMemo(() => ({ capture: captureEvent }), [])
}
