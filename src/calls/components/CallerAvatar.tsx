import { CharacterPicture } from '@/characters/CharacterPicture'
import { getCharacterGround } from '@/characters/characterAvatarAssets'
import { Image } from '@/ui/Image'
import { getCallDemoAvatarUrl } from '../model/callAssets'

/** Whoever is heard: the character, or the tutor who speaks the general scripts. */
export type Speaker = { characterKey?: string; isTutor: boolean }

export function CallerAvatar({ characterKey, isTutor, size }: Speaker & { size: number }) {
  if (!isTutor) return <CharacterPicture characterKey={characterKey} size={size} />
  return (
    <Image
      source={{ uri: getCallDemoAvatarUrl() }}
      style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: getCharacterGround(null) }}
    />
  )
}
