import { StandInScreen } from '@/ui/StandInScreen'

export function VideoSimulationList() {
  return <StandInScreen titleKey="common:library.freestyle.tabs.rolePlaying" />
}
