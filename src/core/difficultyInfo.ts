import type { KoreanLevel } from '@/core/records/lesson'

type DifficultyInfo = { labelKey: string; dotColor: string }

/** The levels the app offers. */
export const difficultyInfoMap: Partial<Record<KoreanLevel, DifficultyInfo>> = {
  absolute_beginner: { labelKey: 'common:level.names.absolute_beginner', dotColor: '#C1C1C1' },
  beginner: { labelKey: 'common:level.names.beginner', dotColor: '#FFAEAE' },
  elementary: { labelKey: 'common:level.names.elementary', dotColor: '#FFDFBF' },
  intermediate: { labelKey: 'common:level.names.intermediate', dotColor: '#B0FF9C' },
}

export const getDifficultyInfo = (level?: string | null): DifficultyInfo | null =>
  (level && Object.hasOwn(difficultyInfoMap, level) && difficultyInfoMap[level as KoreanLevel]) || null
