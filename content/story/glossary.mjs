/** What the words of a line mean, from `stories/glossary.tsv` and the words of the cards. */
import { inEach, plain, table } from './texts.mjs'

const entries = table('glossary', 1)
const GLOSSARY = new Map(entries)
/** Rows that begin with a hyphen are endings of nouns; the longest is tried first. */
const PARTICLES = entries
  .flatMap(([ko]) => (ko.startsWith('-') ? ko.slice(1) : []))
  .sort((a, b) => b.length - a.length)
const GRAMMAR = table('grammar', 3)

/** A word as it stands in a line: its `stem`, its `particle`, the stem's `meaning` and the stem's `card`. */
export function lookUp(written, words) {
  const word = plain(written)
  for (const particle of ['', ...PARTICLES.filter((ending) => word.endsWith(ending))]) {
    const stem = word.slice(0, word.length - particle.length)
    const meaning = GLOSSARY.get(stem) ?? words.get(stem)?.meaning
    if (!meaning) continue
    const ending = GLOSSARY.get(`-${particle}`)
    const whole = ending ? inEach((language) => `${meaning[language]} + ${ending[language]}`) : meaning
    return { stem, particle, meaning, whole, card: words.get(stem) }
  }
}

export const wordsIn = (ko, words) => ko.split(' ').map((text) => ({ text, ...lookUp(text, words) }))

/** The same, but two words that the glossary knows together stay together. */
export function chunksIn(ko, words) {
  const written = ko.split(' ')
  const chunks = []
  while (written.length > 0) {
    const [first, second] = written
    const isPair = second && plain(first) === first && lookUp(`${first} ${second}`, words)
    const text = written.splice(0, isPair ? 2 : 1).join(' ')
    chunks.push({ text, ...lookUp(text, words) })
  }
  return chunks
}

export function needMeanings(pieces) {
  const unknown = new Set(pieces.flatMap(({ text, meaning }) => (meaning ? [] : plain(text))))
  if (unknown.size > 0) throw new Error(`glossary.tsv lacks: ${[...unknown].join(' ')}`)
}

/** The notes of a drama's line, in every language. */
export function notesOf({ ko, meaning }, words) {
  const chunks = chunksIn(ko, words)
  const vocab = [...new Map(chunks.map((chunk) => [chunk.stem, chunk])).values()]
  const grammar = GRAMMAR.filter(([, pattern]) => new RegExp(pattern).test(ko))
  const copy = (language) => ({
    sentence: ko,
    translation: meaning[language],
    chunks: chunks.map(({ text, whole }) => ({ text, meaning: whole[language] })),
    vocab: vocab.map((word) => ({
      word: word.stem,
      meaning: word.meaning[language],
      ...(word.card && { imageUrl: `word-media/words/${word.card.key}/image.png` }),
    })),
    grammar: grammar.map(([pattern, , example, about]) => ({
      pattern,
      meaning: about[language],
      examples: [example],
    })),
  })
  return { ...copy('en'), i18n: inEach(copy) }
}
