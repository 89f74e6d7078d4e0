import { useEffect, useState } from 'react'
import type { CharacterUnlockGrant } from '@/characters/types'
import type { Character } from '@/core/records/character'
import type { StreakData } from '@/learner/streakTypes'
import { findNewTutor } from '../model/newTutor'
import { StreakCelebrationService } from '../streakCelebrationService'

const AFTER_MS = 2000

/** The character whom today has unlocked, a moment after the celebration began; once for each screen. */
export function useNewTutor({
  userId,
  streakData,
  characters,
  grants,
  isReady,
  isCovered,
}: {
  userId: string
  streakData: StreakData | null
  characters: readonly Character[]
  grants: readonly CharacterUnlockGrant[]
  /** Everything that may unlock a character is known. */
  isReady: boolean
  /** Something else lies over the screen: an iPhone would drop the introduction. */
  isCovered: boolean
}) {
  const [found, setFound] = useState<Character | null>(null)
  const [stage, setStage] = useState<'waiting' | 'open' | 'over'>('waiting')
  const candidate = isReady && !found ? findNewTutor({ characters, grants }, streakData) : null
  if (candidate) setFound(candidate)

  useEffect(() => {
    if (!found || isCovered) return
    const timer = setTimeout(() => {
      if (StreakCelebrationService.claimIntroduction(userId, found.key)) setStage('open')
    }, AFTER_MS)
    return () => clearTimeout(timer)
  }, [found, isCovered, userId])

  return { newTutor: stage === 'open' ? found : null, close: () => setStage('over') }
}
