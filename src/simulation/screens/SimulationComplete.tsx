/*
 * Renders a screen with one fixed title and reads no route parameters.
 */
import { StandInScreen } from '@/ui/StandInScreen'

export function SimulationComplete() {
  return <StandInScreen title="Scene complete" />
}
