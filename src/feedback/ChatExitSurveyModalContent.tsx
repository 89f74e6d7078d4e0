import { StandInModal } from '@/ui/StandInModal'

export interface ChatExitSurveyModalContentProps {
  copy: Record<string, string>
  onSubmit: (result: unknown) => void
  onSkip: () => void
}

export function ChatExitSurveyModalContent({ onSkip }: ChatExitSurveyModalContentProps) {
  return <StandInModal titleKey="common:chat.exitSurvey.title" onClose={() => onSkip()} />
}
