import { captureEvent } from '@/core/usePostHogCapture'
import type { AnalyticsProperties } from '@/platform/analytics/types'
import { type Room, trackingPropertiesOf } from '../model/room'

export const trackInRoom = (room: Room, event: string, more?: AnalyticsProperties) =>
  captureEvent(event, { ...trackingPropertiesOf(room), ...more })
