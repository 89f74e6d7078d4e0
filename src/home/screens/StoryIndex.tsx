import { StandInScreen } from '@/ui/StandInScreen'

export function StoryIndex() {
  return <StandInScreen title="Story" />
}
