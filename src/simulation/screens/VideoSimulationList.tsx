import { StandInScreen } from '@/ui/StandInScreen'

export function VideoSimulationList() {
  return <StandInScreen title="Role plays" />
}
