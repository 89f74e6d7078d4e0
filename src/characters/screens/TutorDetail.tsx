import { StandInScreen } from '@/ui/StandInScreen'

export function TutorDetail() {
  return <StandInScreen title="Character" />
}
