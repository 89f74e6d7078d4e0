import { useIsFocused } from 'expo-router'
import { useEffect, useRef, useState } from 'react'
import { ensureCallPracticePermissions, showCallPermissionAlert } from '../services/callPermissions'
import { callPracticeTracking } from '../services/tracking'

export type CallOrigin = 'direct_call' | 'schedule_sheet'

/** A call rings inside the app and needs only a voice; a booked one can't be heard without notifications. */
const DEMANDED = { direct_call: 'microphone', schedule_sheet: 'notification' } as const

/** What calling and booking both begin with: the permissions, and that only one of them is under way. */
export function useCallGate(sessionId: string, onPermissionAsked: () => void) {
  const isFocused = useIsFocused()
  const isInFront = useRef(false)
  const isTaken = useRef(false)
  const [busyWith, setBusyWith] = useState<CallOrigin | null>(null)

  useEffect(() => {
    isInFront.current = isFocused
    return () => {
      isInFront.current = false
    }
  }, [isFocused])

  return {
    busyWith,
    /** Ask after every wait: a learner who has left the room is shown nothing of it. */
    isInFront: () => isInFront.current,
    async pass(origin: CallOrigin, task: () => Promise<void>): Promise<void> {
      if (isTaken.current || !isInFront.current) return
      isTaken.current = true
      setBusyWith(origin)
      try {
        const permissions = await ensureCallPracticePermissions()
        onPermissionAsked()
        const demanded = DEMANDED[origin]
        if (permissions.states[demanded] === 'granted') return await task()
        callPracticeTracking.trackPermissionDismiss({ ...permissions, sessionId, origin })
        if (isInFront.current) void showCallPermissionAlert(demanded, permissions)
      } finally {
        isTaken.current = false
        setBusyWith(null)
      }
    },
  }
}

export type CallGate = ReturnType<typeof useCallGate>
