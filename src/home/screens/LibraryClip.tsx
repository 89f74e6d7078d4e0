import { StandInScreen } from '@/ui/StandInScreen'

export function LibraryClip() {
  return <StandInScreen title="Clips" />
}
