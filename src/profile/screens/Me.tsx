import { StandInScreen } from '@/ui/StandInScreen'

export function Me() {
  return <StandInScreen title="Me" />
}
