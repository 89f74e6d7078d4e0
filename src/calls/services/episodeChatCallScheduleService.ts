import { readRow, readRowsByIds } from '@/core/readRows'
import { type Infer, optional, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { deviceTimeZone } from '@/platform/device/timeZone'

const CONTEXT = 'EpisodeChatCallScheduleService'
const STATUSES = ['scheduled', 'ringing', 'answered', 'declined', 'canceled', 'expired'] as const

export type CallScheduleStatus = (typeof STATUSES)[number]

const CallSchema = row({
  id: text,
  user_id: text,
  session_id: text,
  character_id: text,
  scheduled_at: text,
  timezone: text,
  status: optional(text),
  native_call_uuid: optional(text),
  answered_at: optional(text),
  declined_at: optional(text),
  expired_at: optional(text),
  created_at: text,
})

function toCall(call: Infer<typeof CallSchema> | null) {
  if (!call) throw new Error('Invalid episode chat call schedule response')
  const status: CallScheduleStatus = STATUSES.find((known) => known === call.status) ?? 'scheduled'
  return {
    id: call.id,
    userId: call.user_id,
    sessionId: call.session_id,
    characterId: call.character_id,
    scheduledAt: call.scheduled_at,
    timezone: call.timezone,
    status,
    nativeCallUuid: call.native_call_uuid ?? null,
    answeredAt: call.answered_at ?? null,
    declinedAt: call.declined_at ?? null,
    expiredAt: call.expired_at ?? null,
    createdAt: call.created_at,
  }
}

export type EpisodeChatCallSchedule = ReturnType<typeof toCall>

const client = () => SupabaseService.getClient()
const selectCalls = () => client().from('episode_chat_call_schedules').select('*')

async function readPending(select: typeof selectCalls, name: string) {
  const calls = await readRowsByIds(
    CallSchema,
    () => select().order('id'),
    'status',
    ['scheduled', 'ringing'],
    `${CONTEXT}.${name}`,
  )
  return calls.map(toCall).sort((a, b) => a.createdAt.localeCompare(b.createdAt))
}

/** Booked calls, one row for each. Every operation throws what went wrong. */
export const EpisodeChatCallScheduleService = {
  async scheduleCall({ sessionId, scheduledAt }: { sessionId: string; scheduledAt: Date }) {
    const booking = client().rpc('schedule_episode_chat_call', {
      p_session_id: sessionId,
      p_scheduled_at: scheduledAt.toISOString(),
      p_timezone: deviceTimeZone(),
      p_native_call_uuid: null,
    })
    return toCall(await readRow(CallSchema, booking, `${CONTEXT}.scheduleCall`))
  },

  listPendingCallsForSession: (sessionId: string) =>
    readPending(() => selectCalls().eq('session_id', sessionId), 'listPendingCallsForSession'),

  /** Of all sessions. */
  listPendingCalls: () => readPending(selectCalls, 'listPendingCalls'),

  async cancelCall(callId: string) {
    const change = client().rpc('cancel_episode_chat_call', { p_call_id: callId })
    return toCall(await readRow(CallSchema, change, `${CONTEXT}.cancelCall`))
  },

  async markAnswered(callId: string) {
    const change = client().rpc('mark_episode_chat_call_answered', { p_call_id: callId })
    return toCall(await readRow(CallSchema, change, `${CONTEXT}.markAnswered`))
  },
}
