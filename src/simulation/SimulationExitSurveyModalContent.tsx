import { StandInModal } from '@/ui/StandInModal'

export interface SimulationExitSurveyModalContentProps {
  isExiting: boolean
  onSubmit: (answer: unknown) => void
  onSkip: () => void
}

export function SimulationExitSurveyModalContent({ onSkip }: SimulationExitSurveyModalContentProps) {
  return <StandInModal title="Why do you stop here?" onClose={() => onSkip()} />
}
