import { LoggerService } from '@/core/loggerService'
import { untilFetched } from '@/core/untilFetched'
import { scripts } from '@/platform/scripts'

/** Fetches ahead what a browser would fetch screen by screen: all open at once, also without a connection. */
export function fetchScreens(): void {
  const fonts = [...(globalThis.document?.fonts ?? [])].filter(({ family }) => family.includes('Poppins'))
  Promise.all([untilFetched(scripts.fetchAll), ...fonts.map((font) => font.load())]).catch((error) =>
    LoggerService.info('fetchScreens', 'Not everything could be fetched ahead', { error: String(error) }),
  )
}
