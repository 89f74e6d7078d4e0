import { LESSON_SCREEN_TYPES } from '../../../src/core/records/lesson'
import type { Row } from '../../database'
import type { Rule } from '../checkContent'
import { groupBy, record, records, text, texts } from './values'

const countWords = (sentence: string) => sentence.split(/\s+/).filter(Boolean).length

const completeWords: Rule = ({ rows, report }) => {
  for (const word of rows('word_media')) {
    const [korean, roman] = [text(word.word_kor), text(word.roman)]
    if (korean === '' || roman === '' || text(word.meaning_en) === '') {
      report('word_media', word, 'needs Korean, romanization and English')
    } else if (word.media_type === 'sentence' && countWords(korean) !== countWords(roman)) {
      report('word_media', word, 'has not as many romanized words as Korean ones')
    }
  }
}

/** A text with two keys would be counted and reviewed twice. A question is another text than its answer. */
const oneKeyEach: Rule = ({ rows, report }) => {
  const textOf = (word: Row) =>
    text(word.word_kor).replace(/[^가-힣]/g, '') + (text(word.meaning_en).endsWith('?') ? '?' : '')
  for (const [, [first, ...others]] of groupBy(rows('word_media'), textOf)) {
    for (const word of others) report('word_media', word, `has the text of ${first!.storage_key}`)
  }
}

/** Whoever has played a scene has learned its words, also without its teaching and its cards. */
const sceneVocabulary: Rule = ({ has, rows, report }) => {
  if (!has('scenes', 'course_item_vocabulary', 'word_media')) return
  const typeOf = new Map(rows('word_media').map((word) => [word.storage_key, word.media_type]))
  const targets = groupBy(
    rows('course_item_vocabulary').filter((row) => row.role === 'target'),
    (row) => text(row.scene_id),
  )
  for (const scene of rows('scenes')) {
    const own = targets.get(text(scene.id)) ?? []
    for (const { word_media_key, source_segment_index } of own) {
      if (typeof source_segment_index !== 'number') report('scenes', scene, `no line says ${word_media_key}`)
    }
    const types = new Set(own.map((row) => typeOf.get(row.word_media_key)))
    if (!types.has('word')) report('scenes', scene, 'has no target word in course_item_vocabulary')
    if (!types.has('sentence')) report('scenes', scene, 'has no target sentence in course_item_vocabulary')
  }
}

const knownLearningItems: Rule = ({ has, rows, report }) => {
  if (!has('word_media')) return
  const keys = new Set(rows('word_media').map((word) => word.storage_key))
  for (const item of rows('drama_episode_learning_items')) {
    if (item.word_media_key && !keys.has(item.word_media_key)) {
      report('drama_episode_learning_items', item, `there is no word_media row "${item.word_media_key}"`)
    }
  }
}

/** What a card needs beyond its type, as the reason to refuse it. */
const cardFaults: Record<string, (card: Row) => string | false> = {
  Word_matching: (card) => {
    const pairs = records(card.pairs).length
    return (pairs < 2 || pairs > 4) && 'needs two to four pairs'
  },
  Hangul_typing: (card) =>
    (!Array.isArray(card.inputSequence) && 'needs an "inputSequence"') ||
    (!/^[가-힣 ]+$/.test(text(card.targetText)) && 'may ask for syllables and blanks only'),
  Sentence_ordering: (card) => texts(card.tokens).length === 0 && 'has no words to order',
  Character_ordering: (card) => texts(card.correctAnswer).length === 0 && 'has no characters to order',
  Hangul_tracing: (card) => text(card.tracingKey) === '' && 'needs a "tracingKey"',
  Voca_dialogue_chat: (card) => 'sceneImage' in card && 'cannot store a "sceneImage"',
}

function cardFault(card: Row): string | false {
  const type = text(card.screenType)
  if (!LESSON_SCREEN_TYPES.some((known) => known === type)) return `has the unknown type "${type}"`
  const options = records(card.options).flatMap((option) => [
    text(option.word),
    text(option.option),
    text(option.en),
  ])
  if (options.length > 0 && !options.filter(Boolean).includes(text(card.answer))) {
    return `has an answer that is none of its options: "${text(card.answer)}"`
  }
  return cardFaults[type]?.(card) ?? false
}

const playableLessons: Rule = ({ rows, report }) => {
  for (const lesson of rows('lessons')) {
    const cards = records(lesson.data)
    if (cards.length === 0) report('lessons', lesson, 'has no cards')
    cards.forEach((card, index) => {
      const fault = cardFault(card)
      if (fault) report('lessons', lesson, `card ${index + 1} ${fault}`)
    })
  }
}

/** What a lesson lists at its end comes up for review, so it has to be known there. */
const reviewableLessons: Rule = ({ has, rows, report }) => {
  if (!has('word_media')) return
  const keys = new Set(rows('word_media').map((word) => text(word.storage_key)))
  for (const lesson of rows('lessons')) {
    // A dialogue's key names the dialogue.
    const cards = records(lesson.data).filter((card) => card.screenType !== 'Voca_dialogue_chat')
    const named = cards
      .flatMap((card) => [
        card,
        ...records(card.options),
        ...records(card.pairs).map((pair) => record(pair.left)),
      ])
      .map((word) => text(word.filePath ?? word.lexicalUnitId))
    for (const key of new Set(named)) {
      if (key && !keys.has(key)) report('lessons', lesson, `there is no word_media row "${key}"`)
    }
  }
}

export const wordRules = [
  completeWords,
  oneKeyEach,
  sceneVocabulary,
  knownLearningItems,
  playableLessons,
  reviewableLessons,
]
