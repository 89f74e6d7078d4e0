import { useCallback, useEffect, useState } from 'react'
import {
  canStillBeAllowed,
  type NotificationPermissionStatus,
  NotificationService,
} from '@/notifications/notificationService'
import { appState } from '@/platform/appState'
import { links } from '@/platform/links'
import { warnOfRoom } from '../services/warnOfRoom'

/** Keeps the input shut until notifications are allowed. */
export function useNotificationGate() {
  const [permission, setPermission] = useState<NotificationPermissionStatus | null>(null)
  const [isAsking, setAsking] = useState(false)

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

  const isShut = !!permission && canStillBeAllowed(permission)
  return {
    isShut,
    isCardShown: isShut && isAsking,
    showCard: () => setAsking(true),
    hideCard: () => setAsking(false),
    allow() {
      if (permission?.canAskAgain) void request()
      else links.openSettings().catch((error: unknown) => warnOfRoom('Failed to open app settings', error))
    },
    request,
    refresh,
  }
}
