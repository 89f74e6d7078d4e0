import type { WordOption } from '@/core/records/lesson'
import { romanizePerCharacter } from '@/core/romanizePerCharacter'
import {
  buildHangulTypingInputSequence,
  buildHangulTypingRomanizationParts,
} from '@/hangul/hangulTypingEngine'
import { translationsOf } from '../data/translations'
import { getWordMediaAudioUrl, getWordMediaImageUrl } from '../mediaUtils'
import type { FlashCard, VocabularyWithRole, WordMedia } from '../types'
import { type GeneratedScreenType, isEligibleHangulTypingTarget } from './cardTemplates'
import { blankSentence, generateWordDistractors, splitWords } from './fillInTheBlank'

const MATCHING = 'Match the Korean words with their English meanings'

type CardIngredients = {
  target: VocabularyWithRole
  /** Wrong answers; for a blank the entries whose words may fill it. */
  others: readonly WordMedia[]
  segmentIndex: number
  optionIndex: number
  shuffle: <T>(items: readonly T[]) => T[]
}

const versionOf = (media: WordMedia) => media.updatedAt ?? Date.now()
const audioUrlOf = (media: WordMedia) =>
  getWordMediaAudioUrl(media.storageKey, versionOf(media), media.mediaType)
const imageUrlOf = (media: WordMedia) =>
  getWordMediaImageUrl(media.storageKey, versionOf(media), media.mediaType)

/** What an answer shows and plays, by card type. */
const OPTION_FIELDS = {
  Image_quiz: ['word', 'romanization', 'imgSrc', 'mediaType'],
  Voice_quiz: ['word', 'en', 'en_i18n', 'imgSrc'],
  Word_quiz: ['word', 'romanization', 'en', 'en_i18n', 'voice'],
  Listen_and_correct: ['word', 'en', 'en_i18n', 'voice'],
} as const satisfies Partial<Record<GeneratedScreenType, (keyof WordOption)[]>>

function toOption(media: WordMedia, fields: readonly (keyof WordOption)[]): WordOption {
  const shown: WordOption = {
    word: media.wordKor,
    romanization: media.roman,
    en: media.meaningEn,
    en_i18n: media.meaningI18n,
    imgSrc: imageUrlOf(media),
    voice: audioUrlOf(media),
    mediaType: media.mediaType,
  }
  return {
    ...(Object.fromEntries(fields.map((field) => [field, shown[field]])) as WordOption),
    lexicalUnitId: media.storageKey,
    filePath: media.storageKey,
    mediaUpdatedAt: media.updatedAt,
  }
}

/** Makes the card, or null when the target doesn't suit its type after all. */
export function buildFlashCard(
  screenType: GeneratedScreenType,
  { target, others, segmentIndex, optionIndex, shuffle }: CardIngredients,
): FlashCard | null {
  const { storageKey, wordKor, roman, meaningEn, meaningI18n, mediaType, updatedAt } = target
  const place = { mediaType, segmentIndex, optionIndex }
  const base = { ...place, filePath: storageKey, mediaUpdatedAt: updatedAt }
  const shuffleOptions = (type: keyof typeof OPTION_FIELDS) =>
    shuffle([target, ...others]).map((media) => toOption(media, OPTION_FIELDS[type]))

  switch (screenType) {
    case 'Image_quiz':
      return {
        ...base,
        screenType,
        imgSrc: imageUrlOf(target),
        options: shuffleOptions(screenType),
        answer: wordKor,
        en: meaningEn,
        en_i18n: meaningI18n,
      }

    case 'Voice_quiz':
      return {
        ...base,
        screenType,
        voice: audioUrlOf(target),
        options: shuffleOptions(screenType),
        answer: wordKor,
      }

    case 'Word_quiz':
      return {
        ...base,
        screenType,
        voice: audioUrlOf(target),
        questionText: meaningEn,
        questionText_i18n: meaningI18n,
        options: shuffleOptions(screenType),
        answer: wordKor,
      }

    case 'Listen_and_correct':
      return { ...base, screenType, options: shuffleOptions(screenType), answer: wordKor }

    case 'Character_ordering': {
      const romans = romanizePerCharacter(wordKor)
      const characters = wordKor
        .split('')
        .map((character, index) => ({ character, romanization: romans[index] ?? '' }))
        .filter(({ character }) => character.trim())
      if (characters.length < 2) return null
      return {
        ...base,
        screenType,
        question: meaningEn,
        question_i18n: meaningI18n,
        correctAnswer: characters.map(({ character }) => character),
        characters: shuffle(characters),
        audioUrl: target.hasAudio ? audioUrlOf(target) : undefined,
      }
    }

    case 'Hangul_typing':
      if (!isEligibleHangulTypingTarget(target)) return null
      return {
        ...base,
        screenType,
        targetText: wordKor,
        meaning: meaningEn,
        meaning_i18n: meaningI18n,
        romanization: roman,
        romanizationParts: buildHangulTypingRomanizationParts(wordKor, roman) ?? undefined,
        inputSequence: buildHangulTypingInputSequence(wordKor),
        answer: 'completed',
      }

    case 'Word_matching':
      return {
        ...place,
        screenType,
        question: MATCHING,
        question_i18n: translationsOf(MATCHING),
        pairs: [target, ...others].map((media, index) => ({
          id: `pair-${index}`,
          left: { primary: media.wordKor, secondary: media.roman, lexicalUnitId: media.storageKey },
          right: media.meaningEn,
          right_i18n: media.meaningI18n,
          rightLexicalUnitId: media.storageKey,
        })),
      }

    case 'Fill_in_the_blank': {
      const blanked = blankSentence(target)
      if (!blanked) return null
      const { answer, ...sentence } = blanked
      const distractors = generateWordDistractors(answer.word, others)
      if (distractors.length === 0) return null
      return {
        ...place,
        ...sentence,
        screenType,
        options: shuffle([answer, ...distractors]),
        answer: answer.word,
        translation: meaningEn,
        translation_i18n: meaningI18n,
        explanation: '',
      }
    }

    case 'Sentence_ordering': {
      const tokens = splitWords(wordKor)
      if (tokens.length < 2) return null
      return {
        ...base,
        screenType,
        id: `sentence-${segmentIndex}-${optionIndex}`,
        targetSentence: wordKor,
        translation: meaningEn,
        translation_i18n: meaningI18n,
        tokens,
        tokenRomanizations: splitWords(roman),
        correctAnswers: tokens,
      }
    }

    case 'Conversation_Practice':
      return {
        ...base,
        screenType,
        korean: wordKor,
        english: meaningEn,
        english_i18n: meaningI18n,
        romanization: roman,
        voice: audioUrlOf(target),
      }
  }
}
