import { useQuery } from '@tanstack/react-query'
import type { Character } from '@/core/records/character'
import { characterQueryKeys } from '../characterQueryKeys'
import { CharacterService } from '../characterService'

const none: Character[] = []

/** Every active character. One read serves all screens. */
export function useCharacterList() {
  const { data, isPending } = useQuery({
    queryKey: characterQueryKeys.list(),
    queryFn: () => CharacterService.getActiveCharacters(),
    staleTime: 600_000,
    gcTime: 3_600_000,
  })
  return { characters: data ?? none, isLoading: isPending }
}
