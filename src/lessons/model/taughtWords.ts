import type { TranslationMap } from '@/core/records/course'
import type { LessonItem, WordOption } from '@/core/records/lesson'

/** A word or a sentence that a learner has practised. */
type PractisedWord = {
  /** Of its word media. */
  storageKey: string
  isWord: boolean
  wordKor: string
  meaningEn: string
  meaningI18n?: TranslationMap
  roman: string
}

const BLANK = /___/g

type Practised = Omit<PractisedWord, 'storageKey'> & { storageKey: string | null }

/** What a card asks for. Letters alone are no words. */
function getPractised(card: LessonItem): Practised[] {
  const teach = (
    wordKor: string | undefined,
    meaningEn: string | undefined,
    meaningI18n: TranslationMap | undefined,
    roman: string | undefined,
    { storageKey = card.filePath ?? card.lexicalUnitId ?? null, isWord = card.mediaType !== 'sentence' } = {},
  ): Practised[] =>
    wordKor && meaningEn ? [{ storageKey, isWord, wordKor, meaningEn, meaningI18n, roman: roman ?? '' }] : []
  const right = (options: WordOption[]) => options.find(({ word }) => word === card.answer)
  const sentence = { isWord: false }

  switch (card.screenType) {
    case 'letter_pronunciation':
      return card.mediaType
        ? teach(card.korean || card.symbol, card.english, card.english_i18n, card.pronunciation)
        : []
    case 'Image_pronunciation':
      return teach(card.korean, card.english, card.english_i18n, card.pronunciation)
    case 'Conversation_Practice':
      return teach(card.korean, card.english, card.english_i18n, card.romanization, sentence)
    case 'Image_quiz':
    case 'Word_quiz':
    case 'Listen_and_correct':
    case 'Voice_quiz': {
      const option = right(card.options)
      const storageKey = option?.filePath ?? card.filePath ?? null
      return teach(option?.word, option?.en, option?.en_i18n, option?.romanization, { storageKey })
    }
    case 'Character_ordering': {
      const roman = card.correctAnswer.map(
        (wanted) => card.characters.find(({ character }) => character === wanted)?.romanization,
      )
      return teach(card.correctAnswer.join(''), card.question, card.question_i18n, roman.join('-'))
    }
    case 'Hangul_typing':
      return teach(card.targetText, card.meaning, card.meaning_i18n, card.romanization)
    case 'Word_matching':
      return card.pairs.flatMap(({ left, right, right_i18n }) =>
        teach(left.primary, right, right_i18n, left.secondary, { storageKey: left.lexicalUnitId ?? null }),
      )
    case 'Fill_in_the_blank': {
      const roman = right(card.options)?.romanization ?? ''
      return teach(
        card.sentence.replace(BLANK, card.answer),
        card.translation,
        card.translation_i18n,
        card.sentenceRomanization?.replace(BLANK, roman),
        sentence,
      )
    }
    case 'Sentence_ordering':
      return teach(
        card.targetSentence,
        card.translation,
        card.translation_i18n,
        card.tokenRomanizations?.join(' '),
        sentence,
      )
    case 'Conversation_quiz': {
      const roman = card.options.find(({ option }) => option === card.answer)?.romanization
      return teach(card.answer, card.question, card.question_i18n, roman, sentence)
    }
    // Its replies have no word media.
    case 'Voca_dialogue_chat':
    case 'Hangul_tracing':
      return []
  }
}

const spoken = (text: string) => text.replace(/[\s.,!?~]/g, '')

/**
 * Everything that the cards have taught, each word and sentence once, in the order in which it came up. What has no
 * word media is left out: it could never come up for review.
 */
export function getTaughtWords(cards: readonly LessonItem[]): PractisedWord[] {
  const practised = new Map<string, Practised>()
  for (const word of cards.flatMap(getPractised)) {
    const known = practised.get(spoken(word.wordKor))
    practised.set(spoken(word.wordKor), {
      ...word,
      ...known,
      storageKey: known?.storageKey ?? word.storageKey,
      roman: known?.roman || word.roman,
    })
  }
  return [...practised.values()].filter((word): word is PractisedWord => word.storageKey !== null)
}
