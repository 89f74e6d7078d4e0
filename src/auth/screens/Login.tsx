import { StandInScreen } from '@/ui/StandInScreen'

export function Login() {
  return <StandInScreen title="Log in" />
}
