import type { TranslationMap } from '@/core/records/course'
import type { LessonItem, WordOption } from '@/core/records/lesson'

/** A word or a sentence that a learner has practised. */
export type TaughtWord = {
  /** Of its word media, where the card names one. */
  storageKey: string | null
  isWord: boolean
  wordKor: string
  meaningEn: string
  meaningI18n?: TranslationMap
  roman: string
}

const BLANK = /___/g

/** What a card asks for. Letters alone are no words. */
function getTaught(card: LessonItem): TaughtWord[] {
  const teach = (
    wordKor: string | undefined,
    meaningEn: string | undefined,
    meaningI18n: TranslationMap | undefined,
    roman: string | undefined,
    { storageKey = card.filePath ?? null, isWord = card.mediaType !== 'sentence' } = {},
  ): TaughtWord[] =>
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
    case 'Voca_dialogue_chat':
      return [
        ...teach(card.targetReply, card.meaning, undefined, card.romanization, sentence),
        ...teach(
          card.followUpTargetReply,
          card.followUpMeaning,
          undefined,
          card.followUpRomanization,
          sentence,
        ),
      ]
    case 'Hangul_tracing':
      return []
  }
}

const spoken = (text: string) => text.replace(/[\s.,!?~]/g, '')

/** Everything that the cards have taught, each word and sentence once, in the order in which it came up. */
export function getTaughtWords(cards: readonly LessonItem[]): TaughtWord[] {
  const taught = new Map<string, TaughtWord>()
  for (const word of cards.flatMap(getTaught)) {
    const known = taught.get(spoken(word.wordKor))
    taught.set(spoken(word.wordKor), {
      ...word,
      ...known,
      storageKey: known?.storageKey ?? word.storageKey,
      roman: known?.roman || word.roman,
    })
  }
  return [...taught.values()]
}
