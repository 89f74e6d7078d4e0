import { useCallback } from 'react'
import { LoggerService } from '@/core/loggerService'
import { queryClient } from '@/core/queryClient'
import { queryKeys } from '@/core/queryKeys'
import type { Character } from '@/core/records/character'
import { selectLearnerId, useAppStore } from '@/core/useAppStore'
import { saveProfileChanges } from '@/learner/profileChanges'
import { useCharacterList } from './hooks/useCharacterList'
import { useCharacterStore } from './useCharacterStore'

const CATEGORY = 'useCharacter'

/** The device keeps the choice, and the profile gets it as soon as the backend can be reached. */
function selectCharacter({ key, id }: Character): void {
  useCharacterStore.getState().setCharacterSelection(key, id)
  void queryClient.invalidateQueries({ queryKey: queryKeys.courses() })
  const userId = selectLearnerId(useAppStore.getState())
  if (userId) saveProfileChanges(userId, { selected_character_id: id })
}

/** The character the learner studies with, and the one way to change it. */
export function useCharacter() {
  const { characters, isLoading } = useCharacterList()
  const selectedCharacterKey = useCharacterStore((store) => store.selectedCharacterKey) || null

  const setCharacter = useCallback(
    (key: string) => {
      const character = characters.find((one) => one.key === key)
      if (!character) {
        LoggerService.warn(CATEGORY, 'Unknown character', { key })
        return
      }
      if (key !== useCharacterStore.getState().selectedCharacterKey) selectCharacter(character)
    },
    [characters],
  )

  return {
    characters,
    selectedCharacterKey,
    selectedCharacterId: characters.find(({ key }) => key === selectedCharacterKey)?.id ?? null,
    isLoading,
    setCharacter,
  }
}
