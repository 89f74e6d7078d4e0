import vezid from '@assets/images/vezid.webp'
import { Asset } from 'expo-asset'
import { Platform } from 'react-native'
import { untilFetched } from '@/core/untilFetched'
import { fetchFaces } from '@/platform/fonts'
import { Image } from '@/ui/Image'
import { savesData } from './fetchScreens'

/** Fetches ahead what the next screens of a browser are drawn with. */
export function fetchLooks(): void {
  if (Platform.OS !== 'web' || savesData()) return
  // Greets every newcomer, as large as the screen.
  Image.prefetch(Asset.fromModule(vezid).uri).catch(() => undefined)
  untilFetched(fetchFaces).catch(() => undefined)
}
