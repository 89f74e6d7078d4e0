import { StandInScreen } from '@/ui/StandInScreen'

export function VideoSimulation() {
  return <StandInScreen title="Role play" />
}
