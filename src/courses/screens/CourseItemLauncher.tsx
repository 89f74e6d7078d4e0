import { StandInScreen } from '@/ui/StandInScreen'

export function CourseItemLauncher() {
  return <StandInScreen title="Opening…" />
}
