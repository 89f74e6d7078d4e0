import { useEffect } from 'react'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import { KOREAN_LEVELS, type KoreanLevel } from '@/core/records/lesson'
import { readStoredSession } from '@/core/supabaseMmkvStorage'
import { useAppStore } from '@/core/useAppStore'

const keyOf = (userId: string) => `last-korean-level:${userId}`
const store = MMKVStorageService.getMMKVStorage()

/** The learner's level. Until the profile has arrived it is the one that this device saw last. */
export function useKoreanLevel(): KoreanLevel | null | undefined {
  const profile = useAppStore((state) => state.userProfile)
  const id = profile?.id
  const level = profile?.korean_level
  useEffect(() => {
    if (id && level) store.set(keyOf(id), level)
  }, [id, level])
  if (profile) return level
  const userId = readStoredSession()?.user.id
  const stored = userId && store.getString(keyOf(userId))
  return KOREAN_LEVELS.find((known) => known === stored)
}
