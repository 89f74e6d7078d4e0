import { StandInScreen } from '@/ui/StandInScreen'

export function VideoSimulationSubcategoryDetail() {
  return <StandInScreen titleKey="common:library.freestyle.tabs.rolePlaying" />
}
