import { StandInScreen } from '@/ui/StandInScreen'

export function SignupGate() {
  return <StandInScreen title="Sign up" />
}
