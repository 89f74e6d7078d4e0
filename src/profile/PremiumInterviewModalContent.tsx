import { StandInModal } from '@/ui/StandInModal'

export interface PremiumInterviewModalContentProps {
  onClose: () => void
  onClaim: () => void
}

export function PremiumInterviewModalContent({ onClose }: PremiumInterviewModalContentProps) {
  return <StandInModal titleKey="feedback:premiumInterview.oneOnOneCoaching" onClose={() => onClose()} />
}
