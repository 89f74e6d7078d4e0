import { StandInScreen } from '@/ui/StandInScreen'

export function DramaEpisode() {
  return <StandInScreen titleKey="course:episodeCompleteModal.episode" />
}
