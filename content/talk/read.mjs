/** What the files of chats and calls have in common; docs/add-a-chat-or-call.md describes them. */
import { source } from '../story/files.mjs'
import { DAY_SENTENCES, inAllLanguages, korean, sentenceKey } from '../story/texts.mjs'
import { ROSTER } from '../texts/people.mjs'

const cells = (value) => value.split('|').map((cell) => cell.trim())
export const list = (value) => value.split(/, */)
export const translated = (value) => inAllLanguages(cells(value))

/** Korean with its translations, which a sentence of the thirty days has already. */
export function line(value) {
  const [written, ...translations] = cells(value)
  const text = korean(written)
  const known = translations.length === 0 && DAY_SENTENCES.get(sentenceKey(text.ko))
  return { ...text, meaning: known ? known.meaning : inAllLanguages(translations) }
}

export function character(key) {
  const person = ROSTER.find((entry) => entry.key === key)
  if (!person) throw new Error(`"${key}" is not on the roster`)
  return { ...person, id: `character-${key.replace('_', '-')}` }
}

/** Hands each line to the reader that its first word names. Any other line stops the reading. */
export function readLines(file, readers) {
  for (const [index, text] of source(`talk/${file}`).split('\n').entries()) {
    if (text.trim() === '' || text.startsWith('//')) continue
    const [, first, rest] = /^(\S+) *(.*)$/.exec(text.trim())
    try {
      if (!Object.hasOwn(readers, first)) throw new Error(`"${first}" is unknown`)
      readers[first](rest)
    } catch (error) {
      throw new Error(`talk/${file}, line ${index + 1}: ${error.message}`)
    }
  }
}
