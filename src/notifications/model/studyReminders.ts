import { isRecord } from '@/core/isRecord'

const DAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday']
const TIME = /^([01]?\d|2[0-3]):([0-5]\d)$/

export type ReminderSlot = { day: string; time: string; weekday: number; hour: number; minute: number }

/** One entry of a profile's reminder times. Sunday is weekday 1. */
export function parseDailyReminderSlot(entry: unknown): ReminderSlot | 'off' | 'invalid' {
  if (!isRecord(entry) || entry.enabled !== true) return 'off'
  const { day, time } = entry
  if (typeof day !== 'string' || typeof time !== 'string') return 'invalid'
  const weekday = DAYS.indexOf(day) + 1
  const [, hour, minute] = TIME.exec(time) ?? []
  return weekday > 0 && hour ? { day, time, weekday, hour: Number(hour), minute: Number(minute) } : 'invalid'
}
