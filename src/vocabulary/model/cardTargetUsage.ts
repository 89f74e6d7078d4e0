import type { LessonScreenType } from '@/core/records/lesson'

/** No word or sentence is asked in more ways than this in one deck. */
export const MAX_CARD_TYPES_PER_TARGET = 4

/** Storage key of a target → the card types made for it. */
export type CardTargetUsage = { byType: Map<string, Set<LessonScreenType>> }

export function canUseTarget(key: string, screenType: LessonScreenType, usage: CardTargetUsage): boolean {
  const types = usage.byType.get(key)
  return !types || (!types.has(screenType) && types.size < MAX_CARD_TYPES_PER_TARGET)
}

export function trackTargetUsage(key: string, screenType: LessonScreenType, usage: CardTargetUsage): void {
  const types = usage.byType.get(key) ?? new Set()
  usage.byType.set(key, types.add(screenType))
}
