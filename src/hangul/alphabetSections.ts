import type { LessonItem, LessonWithProgress } from '@/core/records/lesson'
import { decomposeHangulSyllable, HANGUL_COMPOUND_JAMO, HANGUL_INITIAL_JAMO } from './model/hangulSyllables'

/** A letter practised this often is mastered. */
export const ALPHABET_MASTER_COUNT = 10

export type AlphabetLetter = { character: string; romanization: string }
export type AlphabetSection = {
  id: string
  titleKey: string
  textKey?: string
  letters: readonly AlphabetLetter[]
}

function letters(text: string): AlphabetLetter[] {
  return text.split(', ').map((entry) => {
    const [character = '', romanization = ''] = entry.split(' ')
    return { character, romanization }
  })
}

/** The 40 letters in the order in which the app lists them everywhere. */
export const ALPHABET_SECTIONS: readonly AlphabetSection[] = [
  {
    id: 'basic-vowels',
    titleKey: 'hangul.basicVowels',
    letters: letters(
      'ㅏ a, ㅑ ya, ㅓ eo, ㅕ yeo, ㅗ o, ㅛ yo, ㅜ u, ㅠ yu, ㅡ eu, ㅣ i, ㅐ ae, ㅒ yae, ㅔ e, ㅖ ye',
    ),
  },
  {
    id: 'double-vowels',
    titleKey: 'hangul.doubleVowels',
    letters: letters('ㅘ wa, ㅝ wo, ㅙ wae, ㅞ we, ㅚ oe, ㅟ wi, ㅢ ui'),
  },
  {
    id: 'plain-consonants',
    titleKey: 'hangul.plainConsonants',
    textKey: 'hangul.plainConsonantsText',
    letters: letters('ㄱ g, ㄷ d, ㅈ j, ㅂ b, ㅇ ng, ㄴ n, ㅅ s, ㅁ m, ㅎ h, ㄹ r'),
  },
  {
    id: 'aspirated-consonants',
    titleKey: 'hangul.aspiratedConsonants',
    textKey: 'hangul.aspiratedConsonantsText',
    letters: letters('ㅋ k, ㅌ t, ㅊ ch, ㅍ p'),
  },
  {
    id: 'tense-consonants',
    titleKey: 'hangul.tenseConsonants',
    textKey: 'hangul.tenseConsonantsText',
    letters: letters('ㄲ kk, ㄸ tt, ㅉ jj, ㅃ pp, ㅆ ss'),
  },
]

const alphabetOrder = ALPHABET_SECTIONS.flatMap((section) =>
  section.letters.map((letter) => letter.character),
)
const letterSet = new Set(alphabetOrder)

export function isAlphabetProgressCharacter(character: string): boolean {
  return letterSet.has(character)
}

/** The letters among the given texts, each once, in alphabet order. */
export function getAlphabetProgressCharacterOrder(characters: readonly string[]): string[] {
  const given = new Set(characters)
  return alphabetOrder.filter((letter) => given.has(letter))
}

/** Double finals count as their two letters; tense ones are letters of their own. */
function getSyllableJamo(character: string): readonly string[] {
  const parts = decomposeHangulSyllable(character)
  if (!parts) return []
  const { initial, medial, final } = parts
  if (!final) return [initial, medial]
  const isLetter = HANGUL_INITIAL_JAMO.includes(final)
  return [initial, medial, ...(isLetter ? [final] : (HANGUL_COMPOUND_JAMO[final] ?? []))]
}

function extractAlphabetProgressCharactersFromText(text: string): string[] {
  return getAlphabetProgressCharacterOrder([...text].flatMap(getSyllableJamo))
}

function getLessonItems(lesson: LessonWithProgress | null | undefined): LessonItem[] {
  const data = lesson?.data
  if (Array.isArray(data)) return data
  return Array.isArray(data?.cards) ? data.cards : []
}

/** The letters that a lesson practises by typing, each once, in alphabet order. */
export function extractAlphabetProgressCharactersFromLessonData(
  lesson: LessonWithProgress | null | undefined,
): string[] {
  const texts = getLessonItems(lesson).flatMap((card) =>
    card.screenType === 'Hangul_typing' ? [card.targetText] : [],
  )
  return getAlphabetProgressCharacterOrder(texts.flatMap(extractAlphabetProgressCharactersFromText))
}
