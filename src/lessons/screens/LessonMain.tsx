import { StandInScreen } from '@/ui/StandInScreen'

export function LessonMain() {
  return <StandInScreen title="Lessons" />
}
