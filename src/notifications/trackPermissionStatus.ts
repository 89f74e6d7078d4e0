import { NotificationEvents } from '@/core/analyticsEvents'
import { captureEvent } from '@/core/usePostHogCapture'
import type { NotificationPermission } from '@/platform/notifications/types'

export const trackPermissionStatus = (
  source: string,
  { status, granted, canAskAgain }: NotificationPermission,
) =>
  captureEvent(NotificationEvents.PERMISSION_STATUS, {
    status,
    is_granted: granted,
    can_ask_again: canAskAgain,
    source,
    timestamp: new Date().toISOString(),
  })
