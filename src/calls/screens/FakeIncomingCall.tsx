import { StandInScreen } from '@/ui/StandInScreen'

export function FakeIncomingCall() {
  return <StandInScreen title="Incoming call" />
}
