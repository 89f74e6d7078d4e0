import { StandInScreen } from '@/ui/StandInScreen'

export function LibraryRoleplay() {
  return <StandInScreen title="Role playing" />
}
