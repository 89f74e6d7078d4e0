import { addDays, momentHere, timeHere } from '@/core/localDate'

const MORNING = '08:00'
const NIGHT = '22:00'

/** What nobody has chosen a time for waits at night until the morning, on the device's own clock. */
export function outsideTheNight(at: number): number {
  const [today = '', time = ''] = timeHere(new Date(at)).split('T')
  if (time >= MORNING && time < NIGHT) return at
  return momentHere(`${time >= NIGHT ? addDays(today, 1) : today}T${MORNING}`).getTime()
}
