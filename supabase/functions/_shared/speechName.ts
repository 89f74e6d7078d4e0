import { withoutPunctuation } from './korean.ts'

export const isQuestion = (text: string) => /[?？][^\p{L}\p{N}]*$/u.test(text)

/** A file name for exactly this text. */
export async function exactName(text: string): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text))
  return [...new Uint8Array(digest).slice(0, 8)].map((byte) => byte.toString(16).padStart(2, '0')).join('')
}

/** The file name of a text's recording. Of its punctuation only a question is heard, so only that counts. */
export const speechName = (text: string, question = isQuestion(text)): Promise<string> =>
  exactName(withoutPunctuation(text.normalize('NFC')) + (question ? '?' : ''))
