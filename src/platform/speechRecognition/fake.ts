import { createScriptedRecognizer } from './createScriptedRecognizer'
import type { SpeechScript } from './types'

/**
 * `jest.mock('@/platform/speechRecognition', () => require('@/platform/speechRecognition/fake'))`
 *
 * What the learner says in the next attempts; null: there is no recogniser.
 */
export const spoken: { script: SpeechScript | null } = { script: 'right' }

export const speechRecognizer = createScriptedRecognizer(() => spoken.script)
