import { useCallback, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { LoggerService } from '@/core/loggerService'
import type { KoreanLevel } from '@/core/records/lesson'
import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'
import { useKoreanLevel } from '@/core/useKoreanLevel'
import { confirmDialog } from '@/platform/dialog'
import { levelNumberOf, TARGET_LANGUAGE_FLAG } from './difficultyOrder'
import { getFailureAdvice } from './failure'

/** Changes the level alone: the rest of the profile may have been saved anew meanwhile. */
function showLevel(userId: string, korean_level: KoreanLevel) {
  const { userProfile, setUserProfile } = useAppStore.getState()
  if (userProfile?.id === userId) setUserProfile({ ...userProfile, korean_level })
}

/** The learner's level and language for a `LearningStatusTopBar`, with the `LevelSelectModal` behind it. */
export function useLevelPicker() {
  const { t } = useTranslation('common')
  const targetLanguage = useAppStore((state) => state.userProfile?.target_language)
  const selectedLevel = useKoreanLevel()
  const [visible, setVisible] = useState(false)

  const onClose = useCallback(() => setVisible(false), [])
  const onSelectLevel = useCallback(
    async (level: KoreanLevel) => {
      setVisible(false)
      const sayNotSaved = () => void confirmDialog({ title: t('level.saveFailed'), text: getFailureAdvice() })
      const before = useAppStore.getState().userProfile
      if (!before) return sayNotSaved()
      showLevel(before.id, level)
      try {
        await SupabaseService.updateUserProfile({ korean_level: level })
      } catch (error) {
        LoggerService.error('useLevelPicker', 'Failed to update level', error)
        if (useAppStore.getState().userProfile?.korean_level !== level) return
        showLevel(before.id, before.korean_level)
        sayNotSaved()
      }
    },
    [t],
  )

  const flag = TARGET_LANGUAGE_FLAG[targetLanguage ?? 'ko'] ?? '🇰🇷'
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
