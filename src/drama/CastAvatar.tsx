import { getCharacterAvatarAsset, getCharacterGround } from '@/characters/characterAvatarAssets'
import { Image } from '@/ui/Image'
import { semanticColors } from '@/ui/semanticColors'

/** A character's round picture on a dark page. */
export function CastAvatar({ characterKey, size }: { characterKey: string; size: number }) {
  return (
    <Image
      source={getCharacterAvatarAsset(characterKey)}
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        borderWidth: 2,
        borderColor: semanticColors.white,
        backgroundColor: getCharacterGround(characterKey),
      }}
    />
  )
}
