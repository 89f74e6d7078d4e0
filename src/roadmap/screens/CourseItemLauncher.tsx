import { StandInScreen } from '@/ui/StandInScreen'

export function CourseItemLauncher() {
  return <StandInScreen titleKey="common:tutorDetail.lessons" />
}
