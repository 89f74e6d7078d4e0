import { StandInScreen } from '@/ui/StandInScreen'

export function LibraryCourseDetail() {
  return <StandInScreen title="Course" />
}
