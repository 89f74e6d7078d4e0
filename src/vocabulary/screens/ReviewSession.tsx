import { StandInScreen } from '@/ui/StandInScreen'

export function ReviewSession() {
  return <StandInScreen titleKey="review:sessionCard.review" />
}
