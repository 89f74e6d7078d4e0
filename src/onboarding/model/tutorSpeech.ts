/** Where the tutor is: which bubble, and how much of it can be read. */
export type TutorSpeech = { index: number; shown: number }

/** "wait": the time after a whole bubble is over. */
export type TutorSpeechEvent = 'typed' | 'wait' | 'tap'

const CHARACTER_MS = 35
const NEXT_BUBBLE_MS = 500
const LEAVE_MS = 5000

export const silence: TutorSpeech = { index: 0, shown: 0 }

export const isWhole = ({ index, shown }: TutorSpeech, messages: readonly string[]): boolean =>
  shown >= (messages[index]?.length ?? 0)

/** What happens next by itself. */
export function whatFollows(speech: TutorSpeech, messages: readonly string[]) {
  if (!isWhole(speech, messages)) return { event: 'typed', afterMs: CHARACTER_MS } as const
  const isLast = speech.index >= messages.length - 1
  return { event: 'wait', afterMs: isLast ? LEAVE_MS : NEXT_BUBBLE_MS } as const
}

/** "done" when there is nothing left to say. */
export function stepTutorSpeech(
  speech: TutorSpeech,
  messages: readonly string[],
  event: TutorSpeechEvent,
): TutorSpeech | 'done' {
  const length = messages[speech.index]?.length ?? 0
  if (event === 'typed') return { ...speech, shown: Math.min(speech.shown + 1, length) }
  if (!isWhole(speech, messages)) return event === 'tap' ? { ...speech, shown: length } : speech
  return speech.index < messages.length - 1 ? { index: speech.index + 1, shown: 0 } : 'done'
}

/** The text so far, never half of a character that takes two units. */
export const shownText = (message: string, shown: number): string =>
  message.slice(0, shown).replace(/[\uD800-\uDBFF]$/, '')
