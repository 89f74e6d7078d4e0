import { StandInScreen } from '@/ui/StandInScreen'

export function ReviewSession() {
  return <StandInScreen title="Review" />
}
