/**
 * Animations and transitions that must not stutter announce themselves here; heavy work waits until none is
 * running, but never longer than its limit.
 */
let running = 0
const waiting = new Set<() => void>()

export const interactions = {
  /** Returns the end of the interaction. Calling it again changes nothing. */
  begin(): () => void {
    running += 1
    let ended = false
    return () => {
      if (ended) return
      ended = true
      running -= 1
      if (running === 0) for (const task of [...waiting]) task()
    }
  },

  /** Runs a task once nothing moves, or after `capMs`. Returns the way to cancel it. */
  after(task: () => void, { capMs = 1000 } = {}): () => void {
    const finish = () => {
      cancel()
      task()
    }
    const cancel = () => {
      waiting.delete(finish)
      clearTimeout(timer)
    }
    const timer = setTimeout(finish, running === 0 ? 0 : capMs)
    if (running > 0) waiting.add(finish)
    return cancel
  },
}
