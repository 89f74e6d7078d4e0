import { asStep } from '@/core/asStep'
import { outbox } from '@/core/outbox'
import { readRow } from '@/core/readRows'
import { anything } from '@/core/schema'
import { readStoredSession } from '@/core/supabaseMmkvStorage'
import { SupabaseService } from '@/core/supabaseService'
import { learnerDay } from '@/learner/learnerClock'
import { device } from '@/platform/device'
import { type CallPracticeState, readCallPracticeState } from './model/practiceState'

const CALL_STEP = 'call_completed'

type Completion = {
  sessionId: string
  /** Null when the backend couldn't be asked before the call: it names the script when the step is sent. */
  callScriptId: string | null
  completedSentenceCount: number
  durationSeconds: number
  /** When the call began, which decides its day. */
  madeAt: number
}

async function readState(sessionId: string, timezone: string): Promise<CallPracticeState> {
  const call = SupabaseService.getClient().rpc('get_call_practice_state', {
    p_session_id: sessionId,
    p_timezone: timezone,
  })
  return readCallPracticeState(await readRow(anything, call, 'CallPracticeProgressService.getState'))
}

// Loaded at start-up, so that what an earlier run left behind is sent as well.
outbox.register<Completion, void>(CALL_STEP, {
  send: async ([entry]) => {
    const { payload, timeZone: timezone = 'UTC' } = entry!
    const { sessionId, completedSentenceCount, durationSeconds, ...call } = payload
    const callScriptId = call.callScriptId ?? (await readState(sessionId, timezone)).nextScript?.id
    const { error } = await asStep(
      entry!,
      SupabaseService.getClient().rpc('complete_call_practice_session', {
        p_session_id: sessionId,
        p_call_script_id: callScriptId ?? null,
        p_completed_sentence_count: completedSentenceCount,
        p_duration_seconds: durationSeconds,
        p_timezone: timezone,
      }),
    )
    if (error) throw error
  },
})

const learnerId = () => readStoredSession()?.user.id

export const CallPracticeProgressService = {
  /**
   * Whether a call may start today, and with which script. A call that is still on its way there counts. One that was
   * booked always may: it was promised.
   */
  async getState({
    sessionId,
    isBooked,
  }: {
    sessionId: string
    isBooked?: boolean
  }): Promise<CallPracticeState> {
    const timezone = device.timeZone()
    if (isBooked) {
      const state = await readState(sessionId, timezone)
      return { ...state, canStartToday: state.nextScript !== null }
    }
    const today = learnerDay()
    const isDone = outbox
      .waiting<Completion>(learnerId() ?? '', CALL_STEP)
      .some(
        ({ record, payload, timeZone }) =>
          record === sessionId && learnerDay(payload.madeAt, timeZone ?? 'UTC') === today,
      )
    if (!isDone) return readState(sessionId, timezone)
    return readCallPracticeState({
      completed_today: true,
      all_scripts_completed: false,
      last_completed_local_date: today,
    })
  },

  /** The call is on the device when this returns, and stays until the backend has it. */
  completeSession(completion: Completion): void {
    const userId = learnerId()
    if (!userId) return
    outbox.add({ kind: CALL_STEP, userId, record: completion.sessionId, payload: completion })
  },
}
