type PlaybackSource = { playbackId: string; url?: undefined } | { playbackId?: undefined; url: string }

/** A film of the seeded content that plays with a signed address only. */
const SIGNED_PLAYBACK_ID = 'yellow-umbrella-1-part-1'

export const resolvePlaybackSource = (explicitUrl?: string): PlaybackSource =>
  explicitUrl ? { url: explicitUrl } : { playbackId: SIGNED_PLAYBACK_ID }

export const redactPlaybackToken = (url: string | undefined) =>
  url ? url.replace(/([?&]token=)[^&]*/, '$1[redacted]') : 'Waiting for signed playback URL...'

export const progressText = (currentTime: number, duration: number) =>
  `${currentTime.toFixed(1)}s${duration > 0 ? ` / ${duration.toFixed(1)}s` : ''}`
