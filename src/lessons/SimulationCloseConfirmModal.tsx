import { openSimulationCloseConfirmModalRoute } from '@/navigation/modalRouteOpeners'
import { useModalRoute } from '@/navigation/useModalRoute'

type SimulationCloseConfirmModalProps = {
  visible: boolean
  onKeepGoing: () => void
  onQuit: () => void
}

/**
 * Asks before a lesson, a simulation or an episode is left in the middle. The sheet is a route of its own;
 * swiping it away means "keep going". The owner sets `visible` to false in both handlers.
 */
export function SimulationCloseConfirmModal(props: SimulationCloseConfirmModalProps) {
  useModalRoute(openSimulationCloseConfirmModalRoute, props, 'onKeepGoing')
  return null
}
