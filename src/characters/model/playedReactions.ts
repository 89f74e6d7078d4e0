const REMEMBERED = 40
const played: string[] = []

/** True the first time an event is named. An overlay that comes back must not say the same thing again. */
export function claimReactionSound(event: string): boolean {
  if (played.includes(event)) return false
  played.push(event)
  if (played.length > REMEMBERED) played.shift()
  return true
}
