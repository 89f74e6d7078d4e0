import { useQuery } from '@tanstack/react-query'
import { useCallback, useMemo, useRef } from 'react'
import type { Character } from '@/core/records/character'
import { useAppStore } from '@/core/useAppStore'
import { useAuth } from '@/learner/useAuth'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useStreak } from '@/learner/useStreak'
import { buildCharacterAccessState } from './characterAccess'
import { characterQueryKeys } from './characterQueryKeys'
import { CharacterService } from './characterService'
import { useCharacterList } from './hooks/useCharacterList'
import type { CharacterUnlockGrant } from './types'

const noGrants: CharacterUnlockGrant[] = []

/** Which characters the learner may use. */
export function useCharacterAccess() {
  const { isAnonymous } = useAuth()
  const profileId = useAppStore((store) => store.userProfile?.id)
  const userId = useResolvedAuthUserId()
  const { characters, isLoading: isRosterLoading } = useCharacterList()
  const { longestStreak, isLoading: isStreakLoading } = useStreak(userId)

  const needsGrants = Boolean(profileId) && !isAnonymous
  const grants = useQuery({
    queryKey: characterQueryKeys.grants(profileId ?? ''),
    queryFn: () => CharacterService.getUserCharacterUnlockGrants(profileId ?? ''),
    enabled: needsGrants,
    networkMode: 'always',
  })

  const heldGrants = (needsGrants && grants.data) || noGrants
  const access = useMemo(
    () => buildCharacterAccessState({ characters, grants: heldGrants, longestStreak }),
    [characters, heldGrants, longestStreak],
  )
  const accessibleCharacterIds = useStableList(access.accessibleCharacterIds)

  const isCharacterLocked = useCallback(
    ({ id }: Pick<Character, 'id'>) => access.characterAccess.some((one) => one.id === id && one.isLocked),
    [access],
  )

  return {
    ...access,
    characters,
    grants: heldGrants,
    accessibleCharacterIds,
    isCharacterLocked,
    isLoading:
      isRosterLoading ||
      (Boolean(userId) && longestStreak === null && isStreakLoading) ||
      (needsGrants && grants.isPending && grants.errorUpdateCount === 0),
  }
}

/** The same list object until its content changes, for those who load again on a change. */
function useStableList(list: string[]): string[] {
  const held = useRef(list)
  if (held.current.join() !== list.join()) held.current = list
  return held.current
}
