/** Writes the card lessons of the library and their categories. `npm run lessons` */
import { createHash } from 'node:crypto'
import { readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { romanizePerCharacter } from '../src/core/romanizePerCharacter.ts'
import { buildHangulTypingRomanizationParts } from '../src/hangul/model/hangulTypingRomanization.ts'
import { buildHangulTypingInputSequence } from '../src/hangul/model/hangulTypingSequence.ts'
import { CATEGORIES, LESSONS } from './texts/lessons.mjs'
import { find as findTranslations, titles } from './texts/translations.mjs'

const seed = fileURLToPath(new URL('../supabase/seed/', import.meta.url))
const write = (table, rows) => writeFileSync(`${seed}${table}.json`, `${JSON.stringify(rows, null, 2)}\n`)
const media = JSON.parse(readFileSync(`${seed}word_media.json`, 'utf8'))

const find = (korean) => {
  const row = media.find((entry) => entry.word_kor === korean)
  if (!row) throw new Error(`There is no recording of ${korean}`)
  return row
}

/** Changes with the files, so that nobody keeps an old picture or recording. */
function versionOf({ storage_key, media_type, has_image }) {
  const hash = createHash('sha256')
  for (const file of has_image ? ['audio.mp3', 'image.png'] : ['audio.mp3'])
    hash.update(readFileSync(`${seed}media/word-media/${media_type}s/${storage_key}/${file}`))
  return hash.digest().readUInt32BE()
}

const mediaOf = (row) => ({
  filePath: row.storage_key,
  mediaUpdatedAt: versionOf(row),
  mediaType: row.media_type,
})
/** For cards that show no picture of it: what they teach comes up for review. */
const unitOf = (korean) => ({
  lexicalUnitId: media.find((entry) => entry.word_kor === korean)?.storage_key,
})
const voiceOf = ({ roman, media_type }) =>
  `${media_type === 'sentence' ? 'p_' : ''}${roman.replaceAll(' ', '_')}`
const meaning = (row, name) => ({ [name]: row.meaning_en, [`${name}_i18n`]: row.meaning_i18n })
const MATCHING = 'Match the words with their meanings'
const words = (text) => text.split(' ')

const option = (korean) => {
  const row = find(korean)
  return { word: korean, romanization: row.roman, ...meaning(row, 'en'), ...mediaOf(row) }
}
const part = ([word, romanization]) => ({ word, romanization })

/** One function for each card type: what a lesson names → the card. The first option is the right one. */
const cards = {
  trace: (tracingKey, character, pronunciation) => ({
    screenType: 'Hangul_tracing',
    tracingKey,
    character,
    pronunciation,
  }),
  type: (korean, roman, english, translations = find(korean).meaning_i18n) => ({
    screenType: 'Hangul_typing',
    targetText: korean,
    meaning: english,
    meaning_i18n: translations,
    romanization: roman,
    romanizationParts: buildHangulTypingRomanizationParts(korean, roman) ?? undefined,
    inputSequence: buildHangulTypingInputSequence(korean),
    answer: 'completed',
    ...unitOf(korean),
  }),
  sayWord: (korean) => {
    const row = find(korean)
    return {
      screenType: 'letter_pronunciation',
      symbol: korean,
      korean,
      ...meaning(row, 'english'),
      pronunciation: row.roman,
      imgSrc: row.storage_key,
      voice: voiceOf(row),
      ...mediaOf(row),
    }
  },
  sayPicture: (korean) => {
    const row = find(korean)
    return {
      screenType: 'Image_pronunciation',
      korean,
      ...meaning(row, 'english'),
      pronunciation: row.roman,
      voice: voiceOf(row),
      ...mediaOf(row),
    }
  },
  saySentence: (korean) => {
    const row = find(korean)
    return {
      screenType: 'Conversation_Practice',
      korean,
      ...meaning(row, 'english'),
      romanization: row.roman,
      voice: voiceOf(row),
      ...mediaOf(row),
    }
  },
  hearWord: (order, answer) => ({ screenType: 'Listen_and_correct', options: order.map(option), answer }),
  hearPicture: (order, answer) => ({
    screenType: 'Voice_quiz',
    voice: voiceOf(find(answer)),
    ...mediaOf(find(answer)),
    options: order.map(option),
    answer,
  }),
  findWord: (order, answer) => ({
    screenType: 'Word_quiz',
    ...meaning(find(answer), 'questionText'),
    options: order.map(option),
    answer,
  }),
  findPicture: (order, answer) => ({
    screenType: 'Image_quiz',
    ...meaning(find(answer), 'en'),
    options: order.map(option),
    answer,
  }),
  findSentence: (order, answer) => ({
    screenType: 'Conversation_quiz',
    ...meaning(find(answer), 'question'),
    options: order.map((korean) => ({ option: korean, romanization: find(korean).roman })),
    answer,
    ...unitOf(answer),
  }),
  fill: (korean, blank, choices, answer) => {
    const row = find(korean)
    const [, roman] = choices.find(([word]) => word === answer)
    return {
      screenType: 'Fill_in_the_blank',
      sentence: korean.replace(blank, '___'),
      sentenceRomanization: row.roman.replace(roman, '___'),
      options: choices.map(part),
      answer,
      ...meaning(row, 'translation'),
      ...unitOf(korean),
    }
  },
  order: (korean, others = []) => {
    const row = find(korean)
    return {
      screenType: 'Sentence_ordering',
      targetSentence: korean,
      ...meaning(row, 'translation'),
      tokens: words(korean),
      tokenRomanizations: words(row.roman),
      distractors: others.map(([word]) => word),
      distractorRomanizations: others.map(([, roman]) => roman),
      ...unitOf(korean),
    }
  },
  spell: (korean, bank) => {
    const row = find(korean)
    const romans = romanizePerCharacter(bank)
    return {
      screenType: 'Character_ordering',
      ...meaning(row, 'question'),
      correctAnswer: [...korean],
      characters: [...bank].map((character, place) => ({ character, romanization: romans[place] })),
      ...mediaOf(row),
    }
  },
  match: (...order) => ({
    screenType: 'Word_matching',
    question: MATCHING,
    question_i18n: findTranslations(titles, MATCHING),
    pairs: order.map((korean, place) => {
      const row = find(korean)
      return {
        id: `pair-${place}`,
        left: { primary: korean, secondary: row.roman, ...unitOf(korean) },
        ...meaning(row, 'right'),
      }
    }),
  }),
  chat: (dialogue) => ({ screenType: 'Voca_dialogue_chat', answer: dialogue.targetReply, ...dialogue }),
}

write('tags', CATEGORIES)
write(
  'lessons',
  LESSONS.map(({ cards: list, category, korean_level, ...lesson }, place) => ({
    ...lesson,
    title_i18n: findTranslations(titles, lesson.title),
    subtitle_i18n: findTranslations(titles, lesson.subtitle),
    lesson_number: place + 1,
    level: 1,
    korean_level,
    difficulty: korean_level,
    lesson_type: 'card',
    tags: [category],
    category_id: category,
    // Lists show the lessons in this order.
    created_at: `2026-01-${String(place + 1).padStart(2, '0')}T00:00:00Z`,
    data: list.map(([kind, ...about]) => cards[kind](...about)),
  })),
)
