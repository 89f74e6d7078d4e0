import { Asset } from 'expo-asset'
import { Platform } from 'react-native'
import { LoggerService } from '@/core/loggerService'
import { Image } from '@/ui/Image'
import { getCharacterReactionImageAsset, REACTION_ASSET_KEYS } from '../characterReactionAssets'

/** A phone has the pictures in the app; a browser fetches them, so it does that before the first answer. */
export async function preloadReactions(characterKey: string): Promise<void> {
  if (Platform.OS !== 'web') return
  const keys = new Set(Object.values(REACTION_ASSET_KEYS).map(({ picture }) => picture))
  try {
    await Image.prefetch(
      [...keys].map(
        (assetKey) => Asset.fromModule(getCharacterReactionImageAsset({ characterKey, assetKey })).uri,
      ),
    )
  } catch (error) {
    LoggerService.debug('preloadReactions', 'Reaction pictures load when they are shown', { error })
  }
}
