import { StandInScreen } from '@/ui/StandInScreen'

export function Explore() {
  return <StandInScreen titleKey="common:labels.clip" />
}
