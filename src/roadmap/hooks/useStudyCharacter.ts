import { useMemo } from 'react'
import { resolveSelectedCharacterWithFallback } from '@/characters/characterAccess'
import { getCharacterAvatarAsset } from '@/characters/characterAvatarAssets'
import { useCharacter } from '@/characters/useCharacter'

export type StudyCharacter = ReturnType<typeof useStudyCharacter>

/** The character whose face and name the course screens show. */
export function useStudyCharacter(loggerContext: string) {
  const { characters, selectedCharacterKey, selectedCharacterId, isLoading } = useCharacter()
  return useMemo(() => {
    const shown = resolveSelectedCharacterWithFallback({ characters, selectedCharacterKey, loggerContext })
    const [korean, roman] = [shown?.koreanName?.trim(), shown?.romanName?.trim()]
    return {
      selectedCharacterId,
      isLoading,
      key: shown?.key,
      image: getCharacterAvatarAsset(shown?.key),
      name: korean || roman || 'Zuvo',
      romanName: roman || korean || 'Zuvo',
    }
  }, [characters, selectedCharacterKey, selectedCharacterId, isLoading, loggerContext])
}
