import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'
import { links } from '@/platform/links'

const CATEGORY = 'PremiumInterviewModal'
const WEB_ADDRESS = /^https?:\/\/[^\s/?#]+\S*$/i

/** The link comes from the backend, so nothing but a web address is opened. */
export async function openBookingPage(link: string): Promise<'opened' | 'badLink' | 'noBrowser'> {
  if (!WEB_ADDRESS.test(link)) return 'badLink'
  try {
    await links.open(link)
    return 'opened'
  } catch (error) {
    // Some systems say this of a page that has opened all the same.
    if (messageOf(error).includes('Unable to open URL')) {
      LoggerService.warn(CATEGORY, 'The interview link may not have opened')
      return 'opened'
    }
    LoggerService.error(CATEGORY, 'Error opening interview link', error)
    return 'noBrowser'
  }
}
