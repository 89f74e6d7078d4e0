import { StandInScreen } from '@/ui/StandInScreen'

export function SimulationResult() {
  return <StandInScreen titleKey="common:library.freestyle.tabs.rolePlaying" />
}
