import { StandInScreen } from '@/ui/StandInScreen'

export function Onboarding() {
  return <StandInScreen title="Welcome" />
}
