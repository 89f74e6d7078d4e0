import { StandInScreen } from '@/ui/StandInScreen'

export function HangulTracingDev() {
  return <StandInScreen title="Tracing" />
}
