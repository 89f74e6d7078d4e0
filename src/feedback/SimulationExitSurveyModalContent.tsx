import { StandInModal } from '@/ui/StandInModal'

export interface SimulationExitSurveyModalContentProps {
  isExiting: boolean
  onSubmit: (answer: unknown) => void
  onSkip: () => void
}

export function SimulationExitSurveyModalContent({ onSkip }: SimulationExitSurveyModalContentProps) {
  return <StandInModal titleKey="video:simulation.exitSurvey.title" onClose={() => onSkip()} />
}
