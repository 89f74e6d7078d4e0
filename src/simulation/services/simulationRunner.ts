import { createRun } from '@/core/createRun'
import { type SimulationCommand, type SimulationStep, simulationStep } from '../model/simulationRun'
import { isRunning, type SimulationState } from '../model/simulationState'
import { createProjector } from './projector'

/** Drawing the screen anew would hold up a film that is just starting; it waits for the picture, but not long. */
const DRAW_DELAY_MS = 100

/** What is left for the screen: loading, storing and reporting. */
export type ScreenCommand = Extract<SimulationCommand, { type: 'load' | 'keepEnding' | `track${string}` }>

/** Runs a simulation: feeds its rules with what happens, and obeys them. */
export function createSimulationRunner(
  first: SimulationStep,
  perform: (command: ScreenCommand, state: SimulationState) => void,
) {
  const projector = createProjector((event) => run.send(event))
  const run = createRun(first, { category: 'simulationRunner', rule: simulationStep, carryOut })
  const listeners = new Set<() => void>()
  /** Only the latest wait counts. */
  let waitTimer: ReturnType<typeof setTimeout> | undefined
  let drawTimer: ReturnType<typeof setTimeout> | undefined

  function carryOut(command: SimulationCommand, state: SimulationState) {
    switch (command.type) {
      case 'cue':
        return projector.cue(command.cue, command.isRunning)
      case 'play':
        return projector.play()
      case 'pause':
        return projector.pause()
      case 'preload':
        return projector.preload(command.cue)
      case 'later':
        clearTimeout(waitTimer)
        waitTimer = setTimeout(() => run.send(command.event), command.after)
        return
      default:
        perform(command, state)
    }
  }

  function draw() {
    for (const listener of listeners) listener()
  }
  run.subscribe(() => {
    const state = run.getState()
    clearTimeout(drawTimer)
    if (isRunning(state) && state.take?.picture === 'loading') drawTimer = setTimeout(draw, DRAW_DELAY_MS)
    else draw()
  })

  return {
    projector,
    send: run.send,
    getState: run.getState,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    /** Calling it again changes nothing. */
    start: run.open,
    release() {
      run.close()
      clearTimeout(waitTimer)
      clearTimeout(drawTimer)
      projector.release()
    },
  }
}

export type SimulationRunner = ReturnType<typeof createSimulationRunner>
