import type { OutboxEntry } from '@/core/outboxQueue'

type Step = Pick<OutboxEntry, 'id' | 'at'>

/**
 * Sends along which step a procedure is called for, and how long ago it was taken. With the id the step counts once
 * however often it arrives: after a lost answer, or from two tabs (`public.is_repeated_step`). With the age the
 * backend reckons its moment by its own clock (`public.step_time`): a device's may be wrong.
 */
export const asStep = <Call extends { setHeader(name: string, value: string): Call }>(
  { id, at }: Step,
  call: Call,
): Call =>
  call
    .setHeader('x-step-id', encodeURIComponent(id))
    .setHeader('x-step-age-ms', String(Math.max(0, Date.now() - Date.parse(at))))
