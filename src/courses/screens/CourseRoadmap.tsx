import { StandInScreen } from '@/ui/StandInScreen'

export function CourseRoadmap() {
  return <StandInScreen title="Roadmap" />
}
