import { StandInScreen } from '@/ui/StandInScreen'

export function MuxVideoDev() {
  return <StandInScreen title="Video test" />
}
