import { StandInScreen } from '@/ui/StandInScreen'

export function StreakDetail() {
  return <StandInScreen title="Streak calendar" />
}
