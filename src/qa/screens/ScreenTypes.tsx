import { StandInScreen } from '@/ui/StandInScreen'

export function ScreenTypes() {
  return <StandInScreen title="Card types" />
}
