import { StandInScreen } from '@/ui/StandInScreen'

export function ScreenTypeItems() {
  return <StandInScreen title="Cards of one type" />
}
