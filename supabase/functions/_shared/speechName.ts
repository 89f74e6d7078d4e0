import { withoutPunctuation } from './korean.ts'

export const isQuestion = (text: string) => /[?？][^\p{L}\p{N}]*$/u.test(text)

/** The file name of a text's recording. Of its punctuation only a question is heard, so only that counts. */
export async function speechName(text: string, question = isQuestion(text)): Promise<string> {
  const words = withoutPunctuation(text.normalize('NFC')) + (question ? '?' : '')
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(words))
  return [...new Uint8Array(digest).slice(0, 8)].map((byte) => byte.toString(16).padStart(2, '0')).join('')
}
