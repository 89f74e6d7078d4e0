import { useIsFocused } from 'expo-router'
import { useEffect, useState } from 'react'
import { useInterruption } from '@/core/interruptions'
import { NotificationService } from '@/notifications/notificationService'
import { getComingCalls } from '../model/schedule'
import {
  consumeCallJustEnded,
  hasSeenPhoneCallCoachmark,
  markPhoneCallCoachmarkSeen,
} from '../services/callFlags'
import { EpisodeChatCallScheduleService } from '../services/episodeChatCallScheduleService'
import { warnOfRoom } from '../services/warn'
import type { ChatRoomCallValues } from '../types'

type Invitation = 'banner' | 'coachmark' | 'bookNext' | null

/**
 * Asks the flag that the call has left, not the address, which would invite again after each reload. Whoever has
 * refused notifications for good could book nothing.
 */
async function isNextCallUnbooked(sessionId: string): Promise<boolean> {
  if (!(await consumeCallJustEnded(sessionId))) return false
  try {
    const { granted, canAskAgain } = await NotificationService.getPermissionStatus()
    if (!granted && !canAskAgain) return false
    const pending = await EpisodeChatCallScheduleService.listPendingCallsForSession(sessionId)
    return getComingCalls(pending, new Date()).length === 0
  } catch (error) {
    warnOfRoom('Failed to evaluate call-end intro trigger', error, { sessionId })
    return false
  }
}

/** How a room invites to calls: once on a device to the first, and after a call to book the next. */
export function useCallInvitation(room: ChatRoomCallValues) {
  const { callSessionId, offersCalls, cameFromCall, autoStartCall } = room
  const [invitation, setInvitation] = useState<Invitation>(null)
  // Whoever came to call knows of calls, also when the request has been cleared.
  const [cameToCall] = useState(autoStartCall)

  const mayRing = offersCalls && room.runtime !== null && !cameFromCall && !cameToCall
  useEffect(() => {
    if (!mayRing) return
    let isOpen = true
    void hasSeenPhoneCallCoachmark().then((isSeen) => {
      if (!isSeen && isOpen) setInvitation('banner')
    })
    return () => {
      isOpen = false
    }
  }, [mayRing])

  useEffect(() => {
    if (!offersCalls || cameToCall) return
    let isOpen = true
    void isNextCallUnbooked(callSessionId).then((isDue) => {
      if (isDue && isOpen) setInvitation('bookNext')
    })
    return () => {
      isOpen = false
    }
  }, [offersCalls, cameToCall, callSessionId])

  const isOn = useInterruption(useIsFocused() && invitation !== null)
  const shown = isOn ? invitation : null
  useEffect(() => {
    if (shown === 'banner') void markPhoneCallCoachmarkSeen()
  }, [shown])
  return { invitation: shown, setInvitation }
}
