import { StandInScreen } from '@/ui/StandInScreen'

export function SimulationResult() {
  return <StandInScreen title="Your result" />
}
