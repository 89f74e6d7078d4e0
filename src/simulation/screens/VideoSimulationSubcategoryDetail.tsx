import { StandInScreen } from '@/ui/StandInScreen'

export function VideoSimulationSubcategoryDetail() {
  return <StandInScreen title="Role plays" />
}
