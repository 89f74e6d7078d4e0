import { StandInModal } from '@/ui/StandInModal'

export interface PmfSurveyModalContentProps {
  onClose: (answers?: unknown) => void
  onSubmit: (answers: unknown) => void
  onStepComplete?: (step: number, answers: unknown) => void
}

export function PmfSurveyModalContent({ onClose }: PmfSurveyModalContentProps) {
  return <StandInModal titleKey="common:home.nextCourse.action" onClose={() => onClose()} />
}
