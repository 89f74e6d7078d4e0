import { StandInScreen } from '@/ui/StandInScreen'

export function CourseRoadmap() {
  return <StandInScreen titleKey="common:tutorDetail.lessons" />
}
