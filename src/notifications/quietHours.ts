const MORNING = 8
const NIGHT = 22

/** What nobody has chosen a time for waits at night until the morning, on the device's own clock. */
export function outsideTheNight(at: number): number {
  const date = new Date(at)
  const hour = date.getHours()
  if (hour >= MORNING && hour < NIGHT) return at
  const days = hour >= NIGHT ? 1 : 0
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days, MORNING).getTime()
}
