import { useCallback } from 'react'
import { LoggerService } from '@/core/loggerService'
import { queryClient } from '@/core/queryClient'
import { queryKeys } from '@/core/queryKeys'
import type { Character } from '@/core/records/character'
import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'
import { useCharacterList } from './hooks/useCharacterList'
import { useCharacterStore } from './useCharacterStore'

const CATEGORY = 'useCharacter'

async function selectCharacter({ key, id }: Character): Promise<void> {
  useCharacterStore.getState().setCharacterSelection(key, id)
  void queryClient.invalidateQueries({ queryKey: queryKeys.courses() })
  try {
    const profile = await SupabaseService.updateUserProfile({ selected_character_id: id })
    useAppStore.getState().setUserProfile(profile)
  } catch (error) {
    // The device keeps the choice; the next sign-in brings both together.
    LoggerService.warn(CATEGORY, 'Selected character could not be saved', { error: String(error) })
  }
}

/** The character the learner studies with, and the one way to change it. */
export function useCharacter() {
  const { characters, isLoading } = useCharacterList()
  const selectedCharacterKey = useCharacterStore((store) => store.selectedCharacterKey) || null

  const setCharacter = useCallback(
    async (key: string) => {
      const character = characters.find((one) => one.key === key)
      if (!character) {
        LoggerService.warn(CATEGORY, 'Unknown character', { key })
        return
      }
      if (key !== useCharacterStore.getState().selectedCharacterKey) await selectCharacter(character)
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
