import { useCallback, useEffect, useState } from 'react'
import { boolean } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import {
  canStillBeAllowed,
  type NotificationPermissionStatus,
  NotificationService,
} from '@/notifications/notificationService'
import { appState } from '@/platform/appState'
import { links } from '@/platform/links'
import { warnOfRoom } from '../services/warnOfRoom'

const dismissal = () => storedRecord(boolean, 'chat_notification_gate_dismissed_v1')

/** Asks for notifications before the learner writes for the first time. Whoever declines can write, and isn't asked again. */
export function useNotificationGate() {
  const [permission, setPermission] = useState<NotificationPermissionStatus | null>(null)
  const [isAsking, setAsking] = useState(false)
  const [isDismissed, setDismissed] = useState(() => dismissal().read() === true)

  const refresh = useCallback(() => {
    NotificationService.getPermissionStatus().then(setPermission, () => setPermission(null))
  }, [])
  useEffect(() => {
    refresh()
    return appState.on((state) => state === 'active' && refresh())
  }, [refresh])

  const request = async () => {
    const answer = await NotificationService.requestPermissions()
    setPermission(answer)
    return answer.granted
  }

  const dismiss = () => {
    dismissal().write(true)
    setDismissed(true)
  }

  const isShut = !isDismissed && !!permission && canStillBeAllowed(permission)
  return {
    isAllowed: permission?.granted === true,
    isShut,
    isCardShown: isShut && isAsking,
    showCard: () => setAsking(true),
    dismiss,
    allow() {
      if (permission?.canAskAgain) void request().then((isGranted) => isGranted || dismiss())
      else links.openSettings().catch((error: unknown) => warnOfRoom('Failed to open app settings', error))
    },
    request,
    refresh,
  }
}
