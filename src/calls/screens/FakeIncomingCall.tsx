import { StandInScreen } from '@/ui/StandInScreen'

export function FakeIncomingCall() {
  return <StandInScreen titleKey="common:chat.call.fakeCall.label" />
}
