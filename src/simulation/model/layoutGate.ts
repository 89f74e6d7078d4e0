import type { SimulationState } from './simulationState'

export type SimulationLayoutGate =
  | 'boot_loading'
  | 'intro'
  | 'session_prep'
  | 'teaching_setup'
  | 'teaching_start'
  | 'main'
  | 'outro'
  | 'black_after_end'
  /** The teaching is over before it began: nothing is left to see of it. */
  | 'black_after_skip'

/** Which view lies over the film. */
export function selectSimulationLayoutGate(state: SimulationState): SimulationLayoutGate {
  const { simulationPhase: phase } = state
  if (!state.metadata) return 'boot_loading'
  if (phase === 'teaching_start' && state.exit === 'end') return 'black_after_skip'
  if (phase === 'teaching_start') return state.hasTeachingSetupConfirmed ? 'teaching_start' : 'teaching_setup'
  if (phase !== 'active') return phase
  return state.hasEnded || state.exit ? 'black_after_end' : 'main'
}

export type SimulationTrouble = 'loadFailed' | 'videoFailed' | 'slow'

/** What keeps the learner from going on. It waits while there is something else to do. */
export function selectTrouble(state: SimulationState): SimulationTrouble | null {
  const gate = selectSimulationLayoutGate(state)
  const isOccupied = ['intro', 'teaching_setup', 'outro', 'black_after_end', 'black_after_skip'].includes(
    gate,
  )
  if (isOccupied || state.sheet || state.exit || state.practice?.option) return null
  if (state.loadError !== null) return 'loadFailed'
  if (state.take?.picture === 'failed') return 'videoFailed'
  return state.wait?.isLong ? 'slow' : null
}

export const shouldHideSimulationCloseButton = (facts: {
  isAnonymous: boolean
  hideCloseButtonOnAnonymousOnboarding?: boolean
  allowExitSurveyOnOnboarding?: boolean
}) =>
  facts.isAnonymous &&
  facts.hideCloseButtonOnAnonymousOnboarding === true &&
  !facts.allowExitSurveyOnOnboarding
