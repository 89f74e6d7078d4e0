import { StandInModal } from '@/ui/StandInModal'

export interface PmfSurveyModalContentProps {
  onClose: (answers?: unknown) => void
  onSubmit: (answers: unknown) => void
  onStepComplete?: (step: number, answers: unknown) => void
}

export function PmfSurveyModalContent({ onClose }: PmfSurveyModalContentProps) {
  return <StandInModal title="Tell us what you think" onClose={() => onClose()} />
}
