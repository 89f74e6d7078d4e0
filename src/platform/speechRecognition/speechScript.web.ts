import { getAppEnvironment } from '@/core/buildEnv'
import type { SpeechScript } from './types'

const NAMES: readonly unknown[] = ['right', 'nearly', 'wrong', 'silent', 'missing']

/** What stands in for the learner's voice, as `types.ts` tells; null for the real one. */
export function getSpeechScript(): SpeechScript | null {
  const isOffered = getAppEnvironment() !== 'production' || document.querySelector('meta[name="test-server"]')
  if (!isOffered) return null
  const chosen =
    (globalThis as { speechScript?: unknown }).speechScript ??
    globalThis.localStorage?.getItem('speechScript') ??
    null
  return Array.isArray(chosen) || NAMES.includes(chosen) ? (chosen as SpeechScript) : null
}
