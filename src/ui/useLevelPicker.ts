import { useCallback, useMemo, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import type { KoreanLevel } from '@/core/records/lesson'
import { useAppStore } from '@/core/useAppStore'
import { levelNumberOf, TARGET_LANGUAGE_FLAG } from './difficultyOrder'

/** The learner's level and language for a `LearningStatusTopBar`, with the `LevelSelectModal` behind it. */
export function useLevelPicker() {
  const profile = useAppStore((state) => state.userProfile)
  const [visible, setVisible] = useState(false)
  const selectedLevel = profile?.korean_level as KoreanLevel | null | undefined

  const onClose = useCallback(() => setVisible(false), [])
  const onSelectLevel = useCallback((level: KoreanLevel) => {
    setVisible(false)
    useAppStore
      .getState()
      .updateUserProfile({ korean_level: level })
      .catch((error: unknown) => LoggerService.error('useLevelPicker', 'Level could not be saved', error))
  }, [])

  const flag = TARGET_LANGUAGE_FLAG[profile?.target_language ?? 'ko'] ?? '🇰🇷'
  return {
    topBar: useMemo(
      () => ({
        levelLabel: `Lv.${levelNumberOf(selectedLevel)}`,
        targetLanguageFlag: flag,
        onLevelPress: () => setVisible(true),
      }),
      [selectedLevel, flag],
    ),
    levelModal: { visible, selectedLevel, onClose, onSelectLevel },
  }
}
