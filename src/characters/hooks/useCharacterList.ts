import { useQuery } from '@tanstack/react-query'
import type { Character } from '@/core/records/character'
import { characterListQuery } from '../characterListQuery'

const none: Character[] = []

/** Every active character. One read serves all screens. */
export function useCharacterList() {
  const { data, isPending, errorUpdateCount } = useQuery(characterListQuery)
  // Lists that ask again after a failure would else wait for one another, and for ever.
  return { characters: data ?? none, isLoading: isPending && errorUpdateCount === 0 }
}
