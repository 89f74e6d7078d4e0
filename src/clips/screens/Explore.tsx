import { StandInScreen } from '@/ui/StandInScreen'

export function Explore() {
  return <StandInScreen title="Clips" />
}
