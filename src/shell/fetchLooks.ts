import flame from '@assets/flame.png'
import streakOff from '@assets/images/streak-off.png'
import streakOn from '@assets/images/streak-on.png'
import vezid from '@assets/images/vezid.webp'
import { Asset } from 'expo-asset'
import { Platform } from 'react-native'
import { untilFetched } from '@/core/untilFetched'
import { fetchFaces } from '@/platform/fonts'
import { Image } from '@/ui/Image'
import { savesData } from './fetchScreens'

const fetchPicture = (picture: number) => Image.prefetch(Asset.fromModule(picture).uri).catch(() => undefined)

/** Fetches ahead what the next screens of a browser are drawn with. */
export function fetchLooks(): void {
  if (Platform.OS !== 'web') return
  // A streak can begin without a connection.
  for (const picture of [flame, streakOn, streakOff]) void fetchPicture(picture)
  if (savesData()) return
  // Greets every newcomer, as large as the screen.
  void fetchPicture(vezid)
  untilFetched(fetchFaces).catch(() => undefined)
}
