import { LoggerService } from './loggerService'
import type { Step } from './step'

export type RunOptions<State, Event, Command> = {
  /** Whose run it is: a command that fails is logged under this name. */
  category: string
  rule: (state: State, event: Event) => Step<State, Command>
  /** `state` is that after the step which gave the command. Nobody waits for what takes its time. */
  carryOut: (command: Command, state: State) => void
  /** Called with each step, before its commands. */
  onStep?: (state: State, before: State, event: Event) => void
}

/**
 * Runs a plain rule: takes one event after the other and has its commands carried out. What happens meanwhile waits
 * for its turn, as does what happens before the run is opened. A command that fails is logged and stops nothing.
 * Once closed, the run hears nothing; opened again, it goes on where it stood.
 */
export function createRun<State, Event extends object, Command extends { type: string }>(
  first: Step<State, Command>,
  { category, rule, carryOut, onStep }: RunOptions<State, Event, Command>,
) {
  const listeners = new Set<() => void>()
  const waiting: Event[] = []
  let { state, commands: due } = first
  let phase: 'new' | 'closed' | 'idle' | 'busy' = 'new'

  async function obey(command: Command) {
    try {
      await carryOut(command, state)
    } catch (error) {
      LoggerService.error(category, 'A command failed', error, { command: command.type })
    }
  }

  function work() {
    const before = state
    phase = 'busy'
    try {
      for (;;) {
        for (const command of due) void obey(command)
        due = []
        const event = waiting.shift()
        if (!event) break
        const last = state
        ;({ state, commands: due } = rule(last, event))
        onStep?.(state, last, event)
      }
    } finally {
      if (phase === 'busy') phase = 'idle'
    }
    if (state !== before) for (const listener of [...listeners]) listener()
  }

  function send(event: Event) {
    if (phase === 'closed') return
    waiting.push(event)
    if (phase === 'idle') work()
  }

  return {
    send,
    getState: () => state,
    /** Tells of changes, when all that belongs to them has been done. Returns the way to stop. */
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    open() {
      phase = 'idle'
      work()
    },
    /** Returns false when it was closed already. */
    close(): boolean {
      const wasOpen = phase !== 'closed'
      phase = 'closed'
      waiting.length = 0
      return wasOpen
    },
  }
}
