import vezid from '@assets/images/vezid.webp'
import { Asset } from 'expo-asset'
import { Platform } from 'react-native'
import { LoggerService } from '@/core/loggerService'
import { untilFetched } from '@/core/untilFetched'
import { fetchFaces } from '@/platform/fonts'
import { scripts } from '@/platform/scripts'
import { Image } from '@/ui/Image'

const savesData = () =>
  (globalThis.navigator as { connection?: { saveData?: boolean } })?.connection?.saveData === true

/** Fetches ahead what a browser would fetch screen by screen: all open at once, also without a connection. */
export function fetchScreens(): void {
  if (Platform.OS !== 'web' || savesData()) return
  // Greets every newcomer, as large as the screen.
  Image.prefetch(Asset.fromModule(vezid).uri).catch(() => undefined)
  Promise.all([untilFetched(scripts.fetchAll), untilFetched(fetchFaces)]).catch((error) =>
    LoggerService.info('fetchScreens', 'Not everything could be fetched ahead', { error: String(error) }),
  )
}
