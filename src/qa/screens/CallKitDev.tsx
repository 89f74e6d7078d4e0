import { StandInScreen } from '@/ui/StandInScreen'

export function CallKitDev() {
  return <StandInScreen title="Call test" />
}
