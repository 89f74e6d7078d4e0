import { StandInScreen } from '@/ui/StandInScreen'

export function StreakShare() {
  return <StandInScreen title="Your streak" />
}
