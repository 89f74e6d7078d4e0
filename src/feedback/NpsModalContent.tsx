import { StandInModal } from '@/ui/StandInModal'

export interface NpsModalContentProps {
  onClose: () => void
}

export function NpsModalContent({ onClose }: NpsModalContentProps) {
  return <StandInModal titleKey="common:home.nextCourse.action" onClose={() => onClose()} />
}
