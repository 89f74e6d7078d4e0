import { StandInScreen } from '@/ui/StandInScreen'

export function DramaDetail() {
  return <StandInScreen title="Story" />
}
