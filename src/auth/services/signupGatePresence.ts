type Listener = (isOpen: boolean) => void

let open = 0
const listeners = new Set<Listener>()

const tell = () => {
  for (const listener of [...listeners]) listener(open > 0)
}

/**
 * Whether a signup gate that serves an anonymous learner is on the screen. While it is, nobody else moves
 * the learner: the gate finishes the sign-up it has begun.
 */
export const signupGatePresence = {
  /** Returns the way to say that the gate has closed. */
  enter(): () => void {
    open += 1
    tell()
    return () => {
      open -= 1
      tell()
    }
  },
  subscribe(listener: Listener): () => void {
    listeners.add(listener)
    listener(open > 0)
    return () => {
      listeners.delete(listener)
    }
  },
}
