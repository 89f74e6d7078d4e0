import {
  type SimulationCommand,
  type SimulationEvent,
  type SimulationStep,
  simulationStep,
} from '../model/simulationRun'
import { isRunning, type SimulationState } from '../model/simulationState'
import { createProjector } from './projector'

/** Drawing the screen anew would hold up a film that is just starting; it waits for the picture, but not long. */
const DRAW_DELAY_MS = 100

/** What is left for the screen: loading, storing and reporting. */
export type ScreenCommand = Extract<SimulationCommand, { do: 'load' | 'keepEnding' | `track${string}` }>

/** Runs a simulation: feeds its rules with what happens, one event after the other, and obeys them. */
export function createSimulationRunner(
  first: SimulationStep,
  perform: (command: ScreenCommand, state: SimulationState) => void,
) {
  const projector = createProjector((event) => send(event))
  const listeners = new Set<() => void>()
  const queue: SimulationEvent[] = []
  let { state } = first
  let phase: 'new' | 'idle' | 'busy' | 'released' = 'new'
  /** Only the latest wait counts. */
  let waitTimer: ReturnType<typeof setTimeout> | undefined
  let drawTimer: ReturnType<typeof setTimeout> | undefined

  function draw() {
    for (const listener of listeners) listener()
  }

  function carryOut(command: SimulationCommand) {
    switch (command.do) {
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
        waitTimer = setTimeout(() => send(command.event), command.after)
        return
      default:
        perform(command, state)
    }
  }

  function work(commands: SimulationCommand[]) {
    const before = state
    phase = 'busy'
    try {
      commands.forEach(carryOut)
      for (let event = queue.shift(); event; event = queue.shift()) {
        const step = simulationStep(state, event)
        state = step.state
        step.commands.forEach(carryOut)
      }
    } finally {
      phase = 'idle'
    }
    if (state === before) return
    clearTimeout(drawTimer)
    if (isRunning(state) && state.take?.picture === 'loading') drawTimer = setTimeout(draw, DRAW_DELAY_MS)
    else draw()
  }

  function send(event: SimulationEvent) {
    if (phase === 'released') return
    queue.push(event)
    if (phase === 'idle') work([])
  }

  return {
    projector,
    send,
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    /** Calling it again changes nothing. */
    start() {
      if (phase === 'new') work(first.commands)
    },
    release() {
      phase = 'released'
      clearTimeout(waitTimer)
      clearTimeout(drawTimer)
      projector.release()
    },
  }
}

export type SimulationRunner = ReturnType<typeof createSimulationRunner>
