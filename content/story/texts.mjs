import { LIBRARY_VOCA_LESSONS } from '../../src/vocabulary/data/libraryVocaLessons.ts'
import { romanizeLine } from '../sound/korean.mjs'
import { meanings } from '../texts/translations.mjs'
import { source } from './files.mjs'

export const LANGUAGES = ['en', 'ja', 'es', 'zh-TW', 'de', 'fr']

export const inEach = (text) => Object.fromEntries(LANGUAGES.map((language) => [language, text(language)]))

const withApostrophes = (text) => text.replaceAll("'", '’')
/** French as it is printed: no line ends at the blank before an exclamation mark. */
const printed = (french) =>
  withApostrophes(french)
    .replace(/ (?=[!?;])/g, '\u202f')
    .replace(/ (?=[:»])|(?<=«) /g, '\u00a0')

/** Six texts in the order of `LANGUAGES`, by language. */
export function inAllLanguages(texts) {
  if (texts.length !== LANGUAGES.length || texts.includes(''))
    throw new Error(`needs ${LANGUAGES.join(' | ')}, but has ${texts.filter(Boolean).length} texts`)
  const [german, french] = texts.slice(-2)
  return {
    ...inEach((language) => texts[LANGUAGES.indexOf(language)]),
    de: withApostrophes(german),
    fr: printed(french),
  }
}

/** The English column and the map beside it. */
export const columns = (name, { en, ...others }) => ({ [name]: en, [`${name}_i18n`]: others })

export const plain = (korean) => korean.replace(/[.,?!~…]/g, '').trim()
/** A full stop makes no other sentence; a question mark does. */
export const sentenceKey = (korean) => korean.replace(/[.!]$/, '')

const SPOKEN_FORM = /\{([^{}=\s]+)=([^{}=\s]+)\}/g

export const asShown = (written) => written.replace(SPOKEN_FORM, '$1')

/** Korean as it is shown, said and romanized. */
export function korean(written) {
  const [ko, spoken] = [asShown(written), written.replace(SPOKEN_FORM, '$2')]
  const strange = /[^가-힣 .,?!~…]/.exec(spoken)
  if (strange) throw new Error(`"${strange[0]}" cannot be said; give its spoken form, as in {3시=세시}`)
  return { ko, spoken, roman: romanizeLine(spoken) }
}

/** The rows of a table in `stories/`: its first `own` columns, then a text in all languages, or none. */
export const table = (name, own) =>
  source(`stories/${name}.tsv`)
    .trim()
    .split('\n')
    .slice(1)
    .map((line) => {
      const cells = line.split('\t')
      if (cells.length === own) return cells
      try {
        return [...cells.slice(0, own), inAllLanguages(cells.slice(own))]
      } catch (error) {
        throw new Error(`stories/${name}.tsv, ${cells[0]}: ${error.message}`)
      }
    })

const ofTheDays = ({ storageKey, wordKor, korean = wordKor, meaningEn }) => [
  korean,
  { key: storageKey, ko: korean, meaning: { en: meaningEn, ...meanings[korean] } },
]
export const DAY_WORDS = new Map(LIBRARY_VOCA_LESSONS.flatMap(({ words }) => words.map(ofTheDays)))
export const DAY_SENTENCES = new Map(
  LIBRARY_VOCA_LESSONS.flatMap(({ words, patternPrompt }) =>
    [patternPrompt, ...words.map((word) => word.sentence)].map(ofTheDays),
  ),
)
