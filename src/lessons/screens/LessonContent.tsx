import { StandInScreen } from '@/ui/StandInScreen'

export function LessonContent() {
  return <StandInScreen title="Lesson" />
}
