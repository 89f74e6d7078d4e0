import { StandInScreen } from '@/ui/StandInScreen'

export function DramaEpisode() {
  return <StandInScreen title="Episode" />
}
