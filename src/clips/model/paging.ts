export type Turn = -1 | 0 | 1

const FAR = 0.22
/** Points per millisecond. */
const FLING = 0.3
const SHORTEST_FLING = 24

/** By how many pages a swipe turns the feed when the finger lifts. Upwards is negative, and leads on. */
export function settleSwipe(distance: number, speed: number, height: number): Turn {
  const turn = distance < 0 ? 1 : -1
  const onwards = speed * Math.sign(distance)
  if (onwards < -FLING) return 0
  return Math.abs(distance) > (onwards > FLING ? SHORTEST_FLING : height * FAR) ? turn : 0
}

export type Wheel = { at: number; delta: number; sum: number; turnedAt: number | null }
export const RESTING_WHEEL: Wheel = { at: Number.NEGATIVE_INFINITY, delta: 0, sum: 0, turnedAt: null }

const QUIET_MS = 160
const NEXT_TURN_MS = 450
const PUSH = 40

/** One push turns one page. What a touchpad sends while it runs out gets ever weaker, and turns none. */
export function stepWheel(wheel: Wheel, delta: number, at: number): { wheel: Wheel; turn: Turn } {
  const isPushedAgain =
    wheel.turnedAt !== null &&
    at - wheel.turnedAt > NEXT_TURN_MS &&
    Math.abs(delta) >= Math.max(PUSH, Math.abs(wheel.delta))
  const before = at - wheel.at > QUIET_MS || isPushedAgain ? RESTING_WHEEL : wheel
  const sum = before.sum + delta
  const turns = before.turnedAt === null && Math.abs(sum) >= PUSH
  return {
    wheel: { at, delta, sum, turnedAt: turns ? at : before.turnedAt },
    turn: !turns ? 0 : sum > 0 ? 1 : -1,
  }
}
