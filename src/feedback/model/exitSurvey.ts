import type { RequestedSupport, SimulationExitSurveyResult } from '../types'

/** In the order of their texts. */
const SUPPORT_KEYS: readonly RequestedSupport[] = [
  'key_vocab_lesson',
  'sentence_structure_lesson',
  'short_example_practice',
  'context_preview',
  'answer_examples',
  'other_basic_lesson',
]
const NEEDS_BASICS = 0

type ExitSurveyTexts = { reasons: string[]; supports: string[] }

type ExitSurvey =
  | { step: 'reason'; reason: number | null }
  | { step: 'support'; support: number | null }
  | { step: 'other'; text: string }

export const newExitSurvey: ExitSurvey = { step: 'reason', reason: null }

/** The last reason asks for the learner's own words at once. */
export const chooseReason = (reason: number, { reasons }: ExitSurveyTexts): ExitSurvey =>
  reason === reasons.length - 1 ? { step: 'other', text: '' } : { step: 'reason', reason }

export const stepBack = ({ step }: ExitSurvey): ExitSurvey =>
  step === 'support' ? { step: 'reason', reason: NEEDS_BASICS } : newExitSurvey

/** What confirming leads to: the next question, the result, or nothing yet. */
export function confirmExitSurvey(
  survey: ExitSurvey,
  { reasons, supports }: ExitSurveyTexts,
): { next: ExitSurvey } | { result: SimulationExitSurveyResult } | null {
  const resultOf = (reasonIndex: number): SimulationExitSurveyResult => ({
    reaction: null,
    reason: reasons[reasonIndex] ?? null,
    reasonIndex,
    requestedSupport: null,
    requestedSupportLabel: null,
  })
  switch (survey.step) {
    case 'reason':
      if (survey.reason === null) return null
      if (survey.reason === NEEDS_BASICS) return { next: { step: 'support', support: null } }
      return { result: resultOf(survey.reason) }
    case 'support':
      if (survey.support === null) return null
      return {
        result: {
          ...resultOf(NEEDS_BASICS),
          requestedSupport: SUPPORT_KEYS[survey.support] ?? null,
          requestedSupportLabel: supports[survey.support] ?? null,
        },
      }
    case 'other': {
      const text = survey.text.trim()
      return text ? { result: { ...resultOf(reasons.length - 1), reason: `Other: ${text}` } } : null
    }
  }
}
