import { type Handler, json, optionalText, Refusal, textField } from '../_shared/handler.ts'
import { isKorean, lettersOf, romanize } from '../_shared/korean.ts'
import { inLanguage } from '../_shared/languages.ts'
import { type Line, linesOf, readCard } from '../_shared/sceneChat.ts'
import { isQuestion } from '../_shared/speechName.ts'
import { readWords } from '../_shared/words.ts'
import { writeLines } from '../_shared/writeLines.ts'

/** Help from what is written down already: the chat's own lines, then the vocabulary. A model helps with the rest. */

type Entry = Line & { isWord?: boolean }

/** Of entries with the same letters, the one that asks when the learner asks. */
function find(entries: Entry[], text: string, textsOf: (entry: Entry) => string[]): Entry | undefined {
  const wanted = lettersOf(text)
  if (wanted === '') return undefined
  const found = entries.filter((entry) => textsOf(entry).some((other) => lettersOf(other) === wanted))
  return found.find((entry) => isQuestion(entry.text) === isQuestion(text)) ?? found[0]
}

function translate(entries: Entry[], text: string, language: string): Entry | undefined {
  const meaning = (entry: Entry) => inLanguage(entry.translation, language)
  return (
    find(entries, text, (entry) => [meaning(entry)]) ??
    // "Schüler, Student" is found by either.
    find(entries, text, (entry) => (entry.isWord ? meaning(entry).split(/[,;/、・]/) : []))
  )
}

export const translateDialog: Handler = async (fields, backend) => {
  const { client } = backend
  const text = textField(fields, 'text', 500)
  const locale = optionalText(fields, 'locale') || 'en'
  const sessionId = optionalText(fields, 'sessionId')
  const card = sessionId ? await readCard(client, sessionId) : null
  const entries: Entry[] = [
    ...(card ? linesOf(card) : []),
    ...(await readWords(client)).map((word) => ({
      text: word.word_kor,
      romanization: word.roman,
      translation: { en: word.meaning_en, ...word.meaning_i18n },
      isWord: word.media_type === 'word',
    })),
  ]

  const known = isKorean(text)
    ? find(entries, text, (entry) => [entry.text])
    : (translate(entries, text, locale) ?? translate(entries, text, 'en'))
  const task = {
    wanted: isKorean(text)
      ? 'A learner of Korean has written "text" for a chat. Write the same as one line of correct, simple Korean. Change only what is wrong.'
      : 'A learner of Korean wants to write "text" in a chat. Say it as one line of simple, polite Korean.',
    given: { text },
    locale,
    mostLines: 1,
    mostLetters: 500,
  }
  const [written] = known || lettersOf(text) === '' ? [] : await writeLines(backend, task)
  const line = known ?? written ?? (isKorean(text) ? { text: text.replace(/\s+/g, ' ') } : undefined)
  if (!line) throw new Refusal(422, 'There is no translation of this text')
  return json({
    kind: isKorean(text) ? 'correction' : 'translation',
    korean: line.text,
    romanization: line.romanization ?? romanize(line.text, '-'),
    translation: inLanguage(line.translation, locale),
  })
}
