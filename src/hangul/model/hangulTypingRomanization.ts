import { FINALS, INITIALS, VOWELS } from '@/core/romanizePerCharacter'
import { getHangulSyllableIndexes, getHangulSyllables } from './hangulSyllables'
import { canBuildHangulTypingInputSequence } from './hangulTypingSequence'

/** A final carried over to a following syllable that starts with ㅇ. */
const LIAISON_ROMANIZATION = ' g kk ks n nj nh d r lg lm lb ls lt lp lh m b bs s ss ng j ch k t p h'.split(
  ' ',
)
const SILENT_INITIAL = 11

type RomanizedSyllable = {
  initialIndex: number
  medialIndex: number
  finalIndex: number
  stemRoman: string
  baseRoman: string
}

const normalizeRomanization = (text: string) => text.toLowerCase().replace(/[^a-z]/g, '')

function splitByExplicitDelimiters(romanization: string): string[] {
  return romanization
    .trim()
    .split(/[ -]+/)
    .filter((piece) => piece !== '')
}

function decomposeRomanizedSyllable(syllable: string): RomanizedSyllable {
  const { initial, medial, final } = getHangulSyllableIndexes(syllable)!
  const stemRoman = INITIALS[initial]! + VOWELS[medial]!
  return {
    initialIndex: initial,
    medialIndex: medial,
    finalIndex: final,
    stemRoman,
    baseRoman: stemRoman + FINALS[final]!,
  }
}

const NASALISED: Readonly<Record<string, string>> = { p: 'm', k: 'ng', t: 'n' }

function getSyllableRomanizationCandidates(syllable: RomanizedSyllable, next?: RomanizedSyllable): string[] {
  const beforeNasal = next && ['n', 'm'].includes(INITIALS[next.initialIndex]!)
  const nasalised = beforeNasal && NASALISED[FINALS[syllable.finalIndex]!]
  return nasalised ? [syllable.baseRoman, syllable.stemRoman + nasalised] : [syllable.baseRoman]
}

/** The final of a syllable spoken with the following one, as in 읽어 → i, lgeo. */
function getLiaison(syllable: RomanizedSyllable, next?: RomanizedSyllable): string | null {
  if (!next || syllable.finalIndex === 0 || next.initialIndex !== SILENT_INITIAL) return null
  return LIAISON_ROMANIZATION[syllable.finalIndex]! + VOWELS[next.medialIndex]! + FINALS[next.finalIndex]!
}

function splitBySound(syllables: RomanizedSyllable[], romanization: string): string[] | null {
  const memo = new Map<string, string[] | null>()

  const splitFrom = (index: number, position: number): string[] | null => {
    const memoKey = `${index}:${position}`
    const known = memo.get(memoKey)
    if (known !== undefined) return known
    const result = search(index, position)
    memo.set(memoKey, result)
    return result
  }

  const search = (index: number, position: number): string[] | null => {
    const syllable = syllables[index]
    if (!syllable) return position === romanization.length ? [] : null
    const next = syllables[index + 1]
    for (const candidate of getSyllableRomanizationCandidates(syllable, next)) {
      if (!romanization.startsWith(candidate, position)) continue
      const rest = splitFrom(index + 1, position + candidate.length)
      if (rest) return [candidate, ...rest]
    }
    const carried = getLiaison(syllable, next)
    if (carried === null || !romanization.startsWith(syllable.stemRoman + carried, position)) return null
    const rest = splitFrom(index + 2, position + syllable.stemRoman.length + carried.length)
    return rest && [syllable.stemRoman, carried, ...rest]
  }

  return splitFrom(0, 0)
}

/** The romanization of a typing target cut into one part per syllable, or null when it can't be cut. */
export function buildHangulTypingRomanizationParts(
  targetText: string,
  romanization?: string | null,
): string[] | null {
  const normalized = normalizeRomanization(romanization ?? '')
  if (!romanization || !normalized || !targetText.trim()) return null
  if (!canBuildHangulTypingInputSequence(targetText)) return null

  const syllables = getHangulSyllables(targetText)
  const pieces = splitByExplicitDelimiters(romanization)
  if (pieces.length === syllables.length) return pieces
  return splitBySound(syllables.map(decomposeRomanizedSyllable), normalized)
}
