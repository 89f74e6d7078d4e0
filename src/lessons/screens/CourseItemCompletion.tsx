import { StandInScreen } from '@/ui/StandInScreen'

export function CourseItemCompletion() {
  return <StandInScreen title="Well done" />
}
