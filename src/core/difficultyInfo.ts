import type { KoreanLevel } from '@/core/records/lesson'

export type DifficultyInfo = { label: string; dotColor: string }

/** The levels the app offers. */
export const difficultyInfoMap: Partial<Record<KoreanLevel, DifficultyInfo>> = {
  absolute_beginner: { label: 'Absolute Beginner', dotColor: '#C1C1C1' },
  beginner: { label: 'Beginner', dotColor: '#FFAEAE' },
  elementary: { label: 'Elementary', dotColor: '#FFDFBF' },
  intermediate: { label: 'Intermediate', dotColor: '#B0FF9C' },
}

export const getDifficultyInfo = (level?: string | null): DifficultyInfo | null =>
  (level && Object.hasOwn(difficultyInfoMap, level) && difficultyInfoMap[level as KoreanLevel]) || null
