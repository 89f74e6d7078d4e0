import { StandInScreen } from '@/ui/StandInScreen'

export function LibraryCourseDetail() {
  return <StandInScreen titleKey="common:tutorDetail.lessons" />
}
