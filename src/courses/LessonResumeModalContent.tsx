import { StandInModal } from '@/ui/StandInModal'

export interface LessonResumeModalContentProps {
  onClose: () => void
  onSelectSection: (section: string) => void
  onRestart: () => void
}

export function LessonResumeModalContent({ onClose }: LessonResumeModalContentProps) {
  return <StandInModal titleKey="course:resumeModal.sheetTitle" onClose={() => onClose()} />
}
