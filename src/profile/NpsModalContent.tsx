import { StandInModal } from '@/ui/StandInModal'

export interface NpsModalContentProps {
  onClose: () => void
}

export function NpsModalContent({ onClose }: NpsModalContentProps) {
  return <StandInModal title="Tell us what you think" onClose={() => onClose()} />
}
