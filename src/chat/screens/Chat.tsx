import { StandInScreen } from '@/ui/StandInScreen'

export function Chat() {
  return <StandInScreen title="Chat" />
}
