import { composeHangulTypingOutput } from './model/hangulTypingComposition'
import type { HangulTypingKey, HangulTypingState, HangulTypingStep } from './types'

export { composeHangulTypingOutput } from './model/hangulTypingComposition'
export { buildHangulTypingRomanizationParts } from './model/hangulTypingRomanization'
export {
  buildHangulTypingInputSequence,
  canBuildHangulTypingInputSequence,
} from './model/hangulTypingSequence'
export type { HangulTypingKey, HangulTypingState, HangulTypingStep } from './types'

/** The standard two-set layout: consonants under the left hand, vowels under the right. */
export const HANGUL_TYPING_KEYBOARD_ROWS: readonly (readonly HangulTypingKey[])[] = [
  [...'ㅂㅈㄷㄱㅅㅛㅕㅑㅐㅔ'],
  [...'ㅁㄴㅇㄹㅎㅗㅓㅏㅣ'],
  ['shift', ...'ㅋㅌㅊㅍㅠㅜㅡ', 'backspace'],
  ['space'],
]

function buildAcceptedOutput(sequence: readonly HangulTypingStep[], cursorIndex: number): string[] {
  const output: string[] = []
  for (const step of sequence.slice(0, cursorIndex)) {
    if (step.replacePreviousOutput)
      output.splice(Math.max(0, output.length - step.replacePreviousOutput), step.replacePreviousOutput)
    if (step.outputJamo) output.push(step.outputJamo)
    else if (step.key === 'space') output.push(' ')
  }
  return output
}

function createState(sequence: readonly HangulTypingStep[], cursorIndex: number): HangulTypingState {
  const acceptedOutput = buildAcceptedOutput(sequence, cursorIndex)
  return {
    sequence,
    cursorIndex,
    acceptedOutput,
    displayText: composeHangulTypingOutput(acceptedOutput),
    nextKey: sequence[cursorIndex]?.key ?? null,
    errorKey: null,
    isComplete: cursorIndex >= sequence.length,
  }
}

export function createHangulTypingState(sequence: readonly HangulTypingStep[]): HangulTypingState {
  return createState(sequence, 0)
}

/** The state after one press: only the expected key and backspace move it. */
export function applyHangulTypingKey(state: HangulTypingState, key: HangulTypingKey): HangulTypingState {
  if (state.isComplete) return state
  if (key === 'backspace') return createState(state.sequence, Math.max(0, state.cursorIndex - 1))
  if (key === state.nextKey) return createState(state.sequence, state.cursorIndex + 1)
  return { ...state, errorKey: key }
}
