import { readFileSync } from 'node:fs'

/** A table of translations: the text in the first column → its translations by language. */
function read(file) {
  const [[, ...languages], ...rows] = readFileSync(new URL(file, import.meta.url), 'utf8')
    .trim()
    .split('\n')
    .map((line) => line.split('\t'))
  return Object.fromEntries(
    rows.map(([text, ...translations]) => {
      if (translations.length !== languages.length) throw new Error(`Translations are missing for ${text}`)
      return [text, Object.fromEntries(translations.map((translation, i) => [languages[i], translation]))]
    }),
  )
}

export const meanings = read('./meanings.tsv')
export const titles = read('./titles.tsv')

export function find(translations, text) {
  if (!translations[text]) throw new Error(`Translations are missing for ${text}: add them in content/texts`)
  return translations[text]
}
