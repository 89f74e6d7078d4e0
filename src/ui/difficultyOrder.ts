import type { KoreanLevel } from '@/core/records/lesson'

/** The levels that the app offers, lowest first. A level's number is its place here, counted from 1. */
export const DIFFICULTY_ORDER = [
  'absolute_beginner',
  'beginner',
  'elementary',
  'intermediate',
] as const satisfies readonly KoreanLevel[]

export const levelNumberOf = (level: string | null | undefined): number =>
  Math.max(0, (DIFFICULTY_ORDER as readonly unknown[]).indexOf(level)) + 1

/** From the third level on, simple conversations work, and the letters are no news. */
export const canTalk = (level: string | null | undefined): boolean => levelNumberOf(level) > 2

export const TARGET_LANGUAGE_FLAG: Readonly<Record<string, string>> = {
  ko: '🇰🇷',
  ja: '🇯🇵',
  zh: '🇨🇳',
  es: '🇪🇸',
  fr: '🇫🇷',
  de: '🇩🇪',
  pt: '🇧🇷',
  it: '🇮🇹',
  ru: '🇷🇺',
}
