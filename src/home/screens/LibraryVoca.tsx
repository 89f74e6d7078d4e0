import { StandInScreen } from '@/ui/StandInScreen'

export function LibraryVoca() {
  return <StandInScreen title="Voca" />
}
