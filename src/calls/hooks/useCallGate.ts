import { useIsFocused } from 'expo-router'
import { useEffect, useRef } from 'react'
import { useOneAtATime } from '@/core/useOneAtATime'
import { ensureCallPracticePermissions, showCallPermissionAlert } from '../services/callPermissions'
import { callPracticeTracking } from '../services/tracking'

export type CallOrigin = 'direct_call' | 'schedule_sheet'

/** A call rings inside the app and needs only a voice; a booked one can't be heard without notifications. */
const DEMANDED = { direct_call: 'microphone', schedule_sheet: 'notification' } as const

/** What calling and booking both begin with: the permissions, and that only one of them is under way. */
export function useCallGate(sessionId: string, onPermissionAsked: () => void) {
  const isFocused = useIsFocused()
  const isInFront = useRef(false)

  useEffect(() => {
    isInFront.current = isFocused
    return () => {
      isInFront.current = false
    }
  }, [isFocused])

  const [pass, , [busyWith = null]] = useOneAtATime(async (origin: CallOrigin, task: () => Promise<void>) => {
    if (!isInFront.current) return
    const permissions = await ensureCallPracticePermissions()
    onPermissionAsked()
    const demanded = DEMANDED[origin]
    if (permissions.states[demanded] === 'granted') return task()
    callPracticeTracking.trackPermissionDismiss({ ...permissions, sessionId, origin })
    if (isInFront.current) void showCallPermissionAlert(demanded, permissions)
  })

  return {
    busyWith,
    /** Ask after every wait: a learner who has left the room is shown nothing of it. */
    isInFront: () => isInFront.current,
    pass,
  }
}

export type CallGate = ReturnType<typeof useCallGate>
