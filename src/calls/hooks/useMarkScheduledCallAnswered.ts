import { useEffect, useRef } from 'react'
import type { CallSource } from '../callInvitationService'
import { EpisodeChatCallScheduleService } from '../services/episodeChatCallScheduleService'
import { warnOfCall } from '../services/warn'

export function useMarkScheduledCallAnswered(callId: string | undefined, source: CallSource): void {
  const marked = useRef<string>(undefined)
  useEffect(() => {
    if (source !== 'scheduled' || !callId || marked.current === callId) return
    marked.current = callId
    EpisodeChatCallScheduleService.markAnswered(callId).catch((error) =>
      warnOfCall('Failed to mark call answered', error, { callId }),
    )
  }, [callId, source])
}
