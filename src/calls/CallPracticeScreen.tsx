import { goToChatSession } from '@/navigation/routerHrefs'
import { WaitingPage } from '@/ui/WaitingPage'

export type CallPracticeScreenProps = {
  sessionId: string
  callId?: string
  source?: 'direct' | 'scheduled'
  notificationId?: string
  entryPoint?: string
}

/** A call with a character. There are none yet. */
export function CallPracticeScreen({ sessionId }: CallPracticeScreenProps) {
  return <WaitingPage dark hasFailed onBack={() => goToChatSession({ sessionId })} />
}
