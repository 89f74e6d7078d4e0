import { StandInScreen } from '@/ui/StandInScreen'

export function TeachingCompletion() {
  return <StandInScreen titleKey="course:resumeModal.sectionTeaching" />
}
