import { CallPracticeEvents, ChatScheduleEvents } from '@/core/analyticsEvents'
import { captureEvent } from '@/core/usePostHogCapture'
import type { AnalyticsProperties } from '@/platform/analytics/types'

type Session = { sessionId: string }
type Call = Session & { callId?: string; source?: string }
type Ending = Call & { scriptId: string; durationSeconds: number; completedSentenceCount: number }

const sendFrom =
  ($screen_name: string) =>
  (event: string, moment: string, { sessionId }: Session, properties: AnalyticsProperties = {}) =>
    captureEvent(event, {
      $screen_name,
      session_id: sessionId,
      [`${moment}_timestamp`]: new Date().toISOString(),
      ...properties,
    })

const fromCall = sendFrom('CallPractice')
const fromRoom = sendFrom('ChatRoom')

const ofCall = ({ callId, source }: Call) => ({ call_id: callId, call_source: source })
const ofEnding = (ending: Ending) => ({
  ...ofCall(ending),
  script_id: ending.scriptId,
  duration_seconds: ending.durationSeconds,
  completed_sentence_count: ending.completedSentenceCount,
})

export const callPracticeTracking = {
  trackSessionStart: (call: Call & { scriptId: string; entryPoint?: string }) =>
    fromCall(CallPracticeEvents.SESSION_START, 'start', call, {
      ...ofCall(call),
      script_id: call.scriptId,
      entry_point: call.entryPoint,
    }),
  trackSessionComplete: (ending: Ending) =>
    fromCall(CallPracticeEvents.SESSION_COMPLETE, 'complete', ending, ofEnding(ending)),
  trackSessionCancel: (ending: Ending) =>
    fromCall(CallPracticeEvents.SESSION_CANCEL, 'cancel', ending, ofEnding(ending)),
  trackDailyLimitView: (call: Call) =>
    fromCall(CallPracticeEvents.DAILY_LIMIT_VIEW, 'view', call, ofCall(call)),
  trackDailyLimitBlock: (session: Session) =>
    fromRoom(CallPracticeEvents.DAILY_LIMIT_BLOCK, 'block', session),
  trackPermissionDismiss: (
    refusal: Session & { deniedPermissions: string[]; blockedPermissions: string[]; origin: string },
  ) =>
    fromCall(CallPracticeEvents.PERMISSION_DISMISS, 'dismiss', refusal, {
      denied_permissions: refusal.deniedPermissions,
      blocked_permissions: refusal.blockedPermissions,
      permission_origin: refusal.origin,
    }),
}

export const chatScheduleTracking = {
  trackSheetOpen: (opening: Session & { source: string; existingScheduleCount: number }) =>
    fromRoom(ChatScheduleEvents.SHEET_OPEN, 'open', opening, {
      open_source: opening.source,
      existing_schedule_count: opening.existingScheduleCount,
    }),
  trackScheduleSubmit: (change: Session & { selectedDayCount: number; previousScheduleCount: number }) =>
    fromRoom(ChatScheduleEvents.SCHEDULE_SUBMIT, 'submit', change, {
      selected_day_count: change.selectedDayCount,
      previous_schedule_count: change.previousScheduleCount,
    }),
  trackScheduleDelete: (change: Session & { previousScheduleCount: number }) =>
    fromRoom(ChatScheduleEvents.SCHEDULE_DELETE, 'delete', change, {
      previous_schedule_count: change.previousScheduleCount,
    }),
  trackSheetDismiss: (session: Session) => fromRoom(ChatScheduleEvents.SHEET_DISMISS, 'dismiss', session),
}
