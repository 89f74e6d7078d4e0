import { appState } from '@/platform/appState'

let total = 0
let since = Date.now()
let isInFront = appState.current() === 'active'

appState.on((state) => {
  total = timeInFront()
  since = Date.now()
  isInFront = state === 'active'
})

/** Milliseconds on a clock that stands still while the learner is away: for limits of what they see and hear. */
export function timeInFront(): number {
  return isInFront ? total + Date.now() - since : total
}

/** `setTimeout` by that clock: nobody misses what was to come meanwhile. Returns the way to cancel. */
export function afterTimeInFront(ms: number, action: () => void): () => void {
  const due = timeInFront() + ms
  let timer: ReturnType<typeof setTimeout> | undefined
  const cancel = () => {
    clearTimeout(timer)
    stopListening()
  }
  const look = () => {
    clearTimeout(timer)
    const rest = due - timeInFront()
    if (rest > 0) timer = isInFront ? setTimeout(look, rest) : undefined
    else {
      cancel()
      action()
    }
  }
  const stopListening = appState.on(look)
  look()
  return cancel
}
