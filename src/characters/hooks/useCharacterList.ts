import { useQuery } from '@tanstack/react-query'
import type { Character } from '@/core/records/character'
import { characterListQuery } from '../characterListQuery'

const none: Character[] = []

/** Every active character. One read serves all screens. */
export function useCharacterList() {
  const { data, isPending } = useQuery(characterListQuery)
  return { characters: data ?? none, isLoading: isPending }
}
