import { StandInScreen } from '@/ui/StandInScreen'

export function DramaDetail() {
  return <StandInScreen titleKey="common:labels.course" />
}
