import { StandInScreen } from '@/ui/StandInScreen'

export function QAScenario() {
  return <StandInScreen title="QA scenario" />
}
