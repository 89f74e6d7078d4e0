import { StandInScreen } from '@/ui/StandInScreen'

export function VideoSimulation() {
  return <StandInScreen titleKey="common:library.freestyle.tabs.rolePlaying" />
}
