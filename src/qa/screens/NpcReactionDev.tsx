import { StandInScreen } from '@/ui/StandInScreen'

export function NpcReactionDev() {
  return <StandInScreen title="Reactions" />
}
