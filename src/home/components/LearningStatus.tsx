import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { LoggerService } from '@/core/loggerService'
import { useAppStore } from '@/core/useAppStore'
import { streakDataCacheTtlMs } from '@/learner/streakService'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useStreak } from '@/learner/useStreak'
import { LearningStatusTopBar, type LearningStatusTopBarProps } from '@/ui/LearningStatusTopBar'
import { LevelSelectModal } from '@/ui/LevelSelectModal'
import { useLevelPicker } from '@/ui/useLevelPicker'

/** Level and streak of the learner, kept up to date whenever the screen is entered, with the level picker. */
export function LearningStatus(look: Pick<LearningStatusTopBarProps, 'transparent' | 'darkTheme'>) {
  const loadUserProfile = useAppStore((state) => state.loadUserProfile)
  const { topBar, levelModal } = useLevelPicker()
  const { streakData, refreshStreakData } = useStreak(useResolvedAuthUserId())
  useFocusEffect(
    useCallback(() => {
      loadUserProfile({ reuseMs: streakDataCacheTtlMs }).catch((error: unknown) =>
        LoggerService.warn('LearningStatus', 'The profile could not be read', { error }),
      )
      void refreshStreakData({ force: false })
    }, [loadUserProfile, refreshStreakData]),
  )
  return (
    <>
      <LearningStatusTopBar {...topBar} currentStreak={streakData?.currentStreak} {...look} />
      <LevelSelectModal {...levelModal} />
    </>
  )
}
