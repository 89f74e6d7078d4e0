import { StandInScreen } from '@/ui/StandInScreen'

export function HomeLearningPath() {
  return <StandInScreen title="Home" />
}
