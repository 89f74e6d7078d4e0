import { seen, type Target, until } from '../harness/screen'
import { photograph } from '../layout/photographer'
import { isListening } from '../native/recognizer'

/** Plays on by `step` until `goal` shows. Both it and `sights` are photographed when they show for the first time. */
export async function playUntil(goal: string, step: () => unknown, sights: Record<string, Target> = {}) {
  const open = new Map(Object.entries(sights))
  await until(
    goal,
    async () => {
      const sight = isListening() ? undefined : [...open].find(([, target]) => seen(target))
      if (!sight) return seen(goal) ?? void step()
      open.delete(sight[0])
      await photograph(sight[0])
      // Much may have changed since the last look.
    },
    { patience: 6 },
  )
  await photograph(goal)
}
