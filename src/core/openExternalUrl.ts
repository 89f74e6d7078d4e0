import { LoggerService } from '@/core/loggerService'
import { links } from '@/platform/links'

/** True when the link was opened. `tag` is the screen's name, for the log. */
export async function openExternalUrl(
  url: string,
  { tag, data }: { tag: string; data?: Record<string, unknown> },
): Promise<boolean> {
  try {
    if (!/^https?:\/\//i.test(url) && !(await links.canOpen(url))) {
      LoggerService.warn(tag, 'Unsupported external URL', { url, ...data })
      return false
    }
    await links.open(url)
    return true
  } catch (error) {
    LoggerService.error(tag, 'Failed to open external URL', error, { url, ...data })
    return false
  }
}
