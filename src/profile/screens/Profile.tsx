import { StandInScreen } from '@/ui/StandInScreen'

export function Profile() {
  return <StandInScreen title="Profile" />
}
