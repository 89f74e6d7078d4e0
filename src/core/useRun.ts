import { useEffect, useState, useSyncExternalStore } from 'react'
import { createRun, type RunOptions } from './createRun'
import type { Step } from './step'
import { useLatestRef } from './useLatestRef'

type Options<State, Event, Command> = RunOptions<State, Event, Command> & {
  start: () => Step<State, Command>
  /** The component goes: the last chance to tell the rule something. */
  beforeEnd?: () => void
}

/** A run that lasts as long as the component. Its commands are carried out as the latest render would. */
export function useRun<State, Event extends object, Command extends { type: string }>(
  options: Options<State, Event, Command>,
) {
  const latest = useLatestRef(options)
  const [run] = useState(() =>
    createRun<State, Event, Command>(options.start(), {
      category: options.category,
      rule: (state, event) => latest.current.rule(state, event),
      carryOut: (command, state) => latest.current.carryOut(command, state),
      onStep: (...step) => latest.current.onStep?.(...step),
    }),
  )
  const state = useSyncExternalStore(run.subscribe, run.getState)
  useEffect(() => {
    run.open()
    return () => {
      latest.current.beforeEnd?.()
      run.close()
    }
  }, [run, latest])
  return { ...run, state }
}
