import { queryClient } from '@/core/queryClient'
import { characterQueryKeys } from './characterQueryKeys'
import { CharacterService } from './characterService'

export const characterListQuery = {
  queryKey: characterQueryKeys.list(),
  queryFn: () => CharacterService.getActiveCharacters(),
  staleTime: 600_000,
  gcTime: 3_600_000,
  // Lists that wait for it say at once that there is no connection, instead of loading until there is one.
  networkMode: 'always',
} as const

/**
 * For lists that hold what the learner's characters open: after a failed read nobody seems to be open, and the list
 * would be empty without a word. Reads the characters again, or fails.
 */
export const needCharacterList = () => queryClient.ensureQueryData({ ...characterListQuery, retry: false })
