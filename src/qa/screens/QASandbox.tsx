import { StandInScreen } from '@/ui/StandInScreen'

export function QASandbox() {
  return <StandInScreen title="QA sandbox" />
}
