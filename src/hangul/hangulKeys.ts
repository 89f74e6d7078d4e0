import type { TFunction } from 'i18next'
import { applyHangulTypingKey, createHangulTypingState } from './hangulTypingEngine'
import { SHIFTED_KEY_LABELS } from './model/hangulTypingSequence'
import type { HangulTypingKey, HangulTypingState, HangulTypingStep } from './types'

const KEY_PRONUNCIATIONS: Readonly<Record<string, string>> = {
  ㄱ: 'giyuk',
  ㄲ: 'ssang giyuk',
  ㄴ: 'nieun',
  ㄷ: 'digeut',
  ㄸ: 'ssang digeut',
  ㄹ: 'rieul',
  ㅁ: 'mieum',
  ㅂ: 'bieup',
  ㅃ: 'ssang bieup',
  ㅅ: 'siot',
  ㅆ: 'ssang siot',
  ㅇ: 'ieung',
  ㅈ: 'jieut',
  ㅉ: 'ssang jieut',
  ㅊ: 'chieut',
  ㅋ: 'kieuk',
  ㅌ: 'tieut',
  ㅍ: 'pieup',
  ㅎ: 'hieut',
  ㅏ: 'a',
  ㅑ: 'ya',
  ㅓ: 'eo',
  ㅕ: 'yeo',
  ㅗ: 'o',
  ㅛ: 'yo',
  ㅜ: 'u',
  ㅠ: 'yu',
  ㅡ: 'eu',
  ㅣ: 'i',
  ㅐ: 'ae',
  ㅒ: 'yae',
  ㅔ: 'e',
  ㅖ: 'ye',
  space: 'space',
  shift: 'shift',
  backspace: 'backspace',
}

/** What stands on a key. */
export function getKeyLabel(t: TFunction<'lessons'>, key: HangulTypingKey, isShifted = false): string {
  if (key === 'backspace') return '⌫'
  if (key === 'space') return t('hangul.space')
  return (isShifted && SHIFTED_KEY_LABELS[key]) || key
}

/** How the letter on a key is called; empty for a label without a reading. */
export function getKeyPronunciation(label: string): string {
  return KEY_PRONUNCIATIONS[label] ?? ''
}

/** The step is the second half of a tense consonant, of ㅒ or of ㅖ typed with this key. */
export function isShiftedStepExpected(key: HangulTypingKey, step?: HangulTypingStep): boolean {
  return step?.key === key && step.outputJamo !== undefined && step.outputJamo === SHIFTED_KEY_LABELS[key]
}

/** A typing state together with the shift switch of the keyboard that drives it. */
type HangulKeyboardState = { typing: HangulTypingState; isShiftActive: boolean }

type HangulKeyPress = { state: HangulKeyboardState; sound: 'chime' | 'wrong' | null }

export function createHangulKeyboardState(sequence: readonly HangulTypingStep[]): HangulKeyboardState {
  return { typing: createHangulTypingState(sequence), isShiftActive: false }
}

/**
 * One press of a key. Whether it is accepted depends on the key alone, never on the shift switch, which
 * only changes what the keys show.
 */
export function pressHangulKey(state: HangulKeyboardState, key: HangulTypingKey): HangulKeyPress {
  const { typing, isShiftActive } = state
  const isExpected = key === typing.nextKey
  if (key === 'shift' && !isExpected) return { state: { typing, isShiftActive: !isShiftActive }, sound: null }
  return {
    state: { typing: applyHangulTypingKey(typing, key), isShiftActive: key === 'shift' },
    sound: key === 'backspace' ? null : isExpected ? 'chime' : 'wrong',
  }
}

/** The key to press next stands out, unless it shows another letter than the one expected. */
export function isHangulKeyLit(
  { typing, isShiftActive }: HangulKeyboardState,
  key: HangulTypingKey,
): boolean {
  if (key === 'shift' && isShiftActive) return true
  if (key !== typing.nextKey) return false
  const step = typing.sequence[typing.cursorIndex]
  return !isShiftActive || !SHIFTED_KEY_LABELS[key] || isShiftedStepExpected(key, step)
}
