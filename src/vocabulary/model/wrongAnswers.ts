import type { WordMedia } from '../types'
import { meetsRequirements } from '../wordMedia'
import type { CardTemplate } from './cardTemplates'

/** Everything by which a learner could take one entry for another, in any language. */
function facesOf({ storageKey, wordKor, mediaType, meaningEn, meaningI18n }: WordMedia): string[] {
  // A word may have several, such as "I'm shaking, I'm nervous".
  const sensesOf = (text: string) => (mediaType === 'word' ? text.split(/[,、]/) : [text])
  const meanings = Object.entries({ ...meaningI18n, en: meaningEn }).flatMap(([language, text]) =>
    sensesOf(text ?? '').map((sense) => [language, sense]),
  )
  return [['key', storageKey], ['word', wordKor], ...meanings]
    .filter(([, text]) => text)
    .map(([language, text]) => `${language}:${text!.trim().toLowerCase()}`)
}

/**
 * The wrong answers of a card, from the deck's own words first. No two answers of a card are the same entry,
 * read the same or mean the same.
 */
export function chooseWrongAnswers(
  target: WordMedia,
  { screenType, requirements }: CardTemplate,
  pool: readonly WordMedia[],
  fallback: readonly WordMedia[],
): WordMedia[] {
  const needed = (requirements.minOptions ?? 0) - 1
  if (needed < 1) return []
  const taken = new Set(facesOf(target))
  const takeNew = (media: WordMedia) => {
    const faces = facesOf(media)
    if (!meetsRequirements(media, requirements) || faces.some((face) => taken.has(face))) return false
    for (const face of faces) taken.add(face)
    return true
  }
  const own = pool.filter(takeNew).slice(0, screenType === 'Word_matching' ? 3 : needed)
  return own.length >= needed ? own : [...own, ...fallback.filter(takeNew).slice(0, needed - own.length)]
}
