import { Asset } from 'expo-asset'
import { Image } from 'expo-image'
import { Platform } from 'react-native'
import { getCharacterReactionImageAsset, REACTION_ASSET_KEYS } from '../characterReactionAssets'

/** A phone has the pictures in the app; a browser fetches them, so it does that before the first answer. */
export function preloadReactions(characterKey: string): void {
  if (Platform.OS !== 'web') return
  const keys = new Set(Object.values(REACTION_ASSET_KEYS).map(({ picture }) => picture))
  const addresses = [...keys].map(
    (assetKey) => Asset.fromModule(getCharacterReactionImageAsset({ characterKey, assetKey })).uri,
  )
  void Image.prefetch(addresses).catch(() => false)
}
