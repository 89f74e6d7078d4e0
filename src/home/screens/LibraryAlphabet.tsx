import { StandInScreen } from '@/ui/StandInScreen'

export function LibraryAlphabet() {
  return <StandInScreen title="Alphabet" />
}
