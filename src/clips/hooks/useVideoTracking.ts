import { VideoEvents } from '@/core/analyticsEvents'
import { captureEvent } from '@/core/usePostHogCapture'
import type { SeekDirection } from '../model/subtitles'

const track = (event: string, properties: Record<string, string | number>) =>
  captureEvent(event, { ...properties, $screen_name: 'Video' })

const tracking = {
  trackPlaybackToggle: (video_id: string, playback_action: 'play' | 'pause') =>
    track(VideoEvents.PLAYER_TOGGLE, { video_id, playback_action }),

  trackSeek: (video_id: string, direction: SeekDirection, from_time: number, to_time: number) =>
    track(direction === 'forward' ? VideoEvents.PLAYER_SEEK_FORWARD : VideoEvents.PLAYER_SEEK_BACKWARD, {
      video_id,
      from_time,
      to_time,
      seek_distance: Math.abs(to_time - from_time),
    }),

  trackPlaybackRateChange: (video_id: string, from_rate: number, to_rate: number) =>
    track(VideoEvents.PLAYBACK_RATE_CHANGE, { video_id, from_rate, to_rate }),
}

/** The events of every place that plays a clip. */
export const useVideoTracking = () => tracking
