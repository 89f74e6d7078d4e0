import { StandInScreen } from '@/ui/StandInScreen'

export function TeachingCompletion() {
  return <StandInScreen title="Well done" />
}
