import { getAreaRevealSteps } from '../model/areaMask'
import type { HangulTracingDefinition } from '../types'

/**
 * Works out ahead, a little at a time, how the areas of a letter are uncovered: in the middle of a
 * demonstration it would be seen. Returns the way to stop.
 */
export function prepareAreaReveal(definition: HangulTracingDefinition): () => void {
  const steps = getAreaRevealSteps(definition)
  let timer: ReturnType<typeof setTimeout>
  const work = () => {
    steps.shift()?.()
    if (steps.length > 0) timer = setTimeout(work)
  }
  timer = setTimeout(work)
  return () => clearTimeout(timer)
}
