import vezid from '@assets/images/vezid.webp'
import { Asset } from 'expo-asset'
import { Platform } from 'react-native'
import { LoggerService } from '@/core/loggerService'
import { untilFetched } from '@/core/untilFetched'
import { scripts } from '@/platform/scripts'
import { Image } from '@/ui/Image'

/** Fetches ahead what a browser would fetch screen by screen: all open at once, also without a connection. */
export function fetchScreens(): void {
  if (Platform.OS !== 'web') return
  // Greets every newcomer, as large as the screen.
  Image.prefetch(Asset.fromModule(vezid).uri).catch(() => undefined)
  const fonts = [...(globalThis.document?.fonts ?? [])].filter(({ family }) => family.includes('Poppins'))
  Promise.all([untilFetched(scripts.fetchAll), ...fonts.map((font) => font.load())]).catch((error) =>
    LoggerService.info('fetchScreens', 'Not everything could be fetched ahead', { error: String(error) }),
  )
}
