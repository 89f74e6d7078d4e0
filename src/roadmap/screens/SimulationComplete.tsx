import { StandInScreen } from '@/ui/StandInScreen'

export function SimulationComplete() {
  return <StandInScreen titleKey="course:resumeModal.sectionConversation" />
}
