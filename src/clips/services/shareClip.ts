import { LoggerService } from '@/core/loggerService'
import { device } from '@/platform/device'
import { areClipsAtHost, getClipWatchUrl } from '@/platform/hostedClip/addresses'
import { share } from '@/platform/share'
import type { ShareOutcome } from '@/platform/share/types'

export async function shareClip(videoId: string, title: string): Promise<ShareOutcome | 'failed'> {
  const path = `explore?videoId=${encodeURIComponent(videoId)}`
  // Where the app has an address of its own, that shows the film with its subtitles.
  const url = device.os === 'web' && !areClipsAtHost ? `${location.origin}/${path}` : getClipWatchUrl(videoId)
  const text = [title, `🎬 Watch: ${url}`, `📱 In Zuvo app: dedevu://${path}`].filter(Boolean).join('\n')
  try {
    return await share({ text, url })
  } catch (error) {
    LoggerService.warn('VideoControlsOverlay', 'Share failed', { error })
    return 'failed'
  }
}
