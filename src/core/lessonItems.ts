import type {
  CardLessonData,
  LessonItem,
  LessonScreenType,
  LessonWithProgress,
  WordOption,
} from './records/lesson'

type CardTraits = {
  /** The learner speaks; all others take an answer. */
  speaks: boolean
  /** A question without anything to choose from can't be answered. */
  needsChoices: boolean
  /** It stands over the scene's picture in lessons that have one, and works in half the height. */
  overPicture: boolean
  /** It plays its recording when it is shown. */
  soundsByItself: boolean
}

/** What the lesson has to know about each type of card. */
const CARD_TYPES: Record<LessonScreenType, CardTraits> = {
  letter_pronunciation: { speaks: true, needsChoices: false, overPicture: false, soundsByItself: true },
  Image_pronunciation: { speaks: true, needsChoices: false, overPicture: false, soundsByItself: true },
  Conversation_Practice: { speaks: true, needsChoices: false, overPicture: true, soundsByItself: true },
  Listen_and_correct: { speaks: false, needsChoices: true, overPicture: true, soundsByItself: true },
  Voice_quiz: { speaks: false, needsChoices: true, overPicture: false, soundsByItself: true },
  Word_quiz: { speaks: false, needsChoices: true, overPicture: true, soundsByItself: false },
  Image_quiz: { speaks: false, needsChoices: true, overPicture: true, soundsByItself: true },
  Conversation_quiz: { speaks: false, needsChoices: true, overPicture: false, soundsByItself: true },
  Fill_in_the_blank: { speaks: false, needsChoices: true, overPicture: false, soundsByItself: true },
  Sentence_ordering: { speaks: false, needsChoices: true, overPicture: false, soundsByItself: true },
  Character_ordering: { speaks: false, needsChoices: true, overPicture: false, soundsByItself: true },
  Word_matching: { speaks: false, needsChoices: true, overPicture: false, soundsByItself: true },
  Hangul_typing: { speaks: false, needsChoices: false, overPicture: false, soundsByItself: true },
  Hangul_tracing: { speaks: false, needsChoices: false, overPicture: false, soundsByItself: true },
  Voca_dialogue_chat: { speaks: false, needsChoices: false, overPicture: false, soundsByItself: true },
}

/** Stored lessons can hold types that this version doesn't know: they have none of it. */
const has = (trait: keyof CardTraits, screenType: string): boolean =>
  Object.hasOwn(CARD_TYPES, screenType) && CARD_TYPES[screenType as LessonScreenType][trait]

export const isBackgroundCardType = (screenType: string): boolean => has('overPicture', screenType)

export const reorderBackgroundFirst = <T extends { screenType: string }>(cards: readonly T[]): T[] => [
  ...cards.filter((card) => isBackgroundCardType(card.screenType)),
  ...cards.filter((card) => !isBackgroundCardType(card.screenType)),
]

export const isSpeakingLessonItem = (item: LessonItem | null): boolean =>
  item !== null && has('speaks', item.screenType)

/** Whether the card takes an answer, as opposed to being spoken. */
export const isQuizLessonItem = (item: LessonItem | null): boolean =>
  item !== null && !has('speaks', item.screenType)

export const soundsByItself = (item: LessonItem): boolean => has('soundsByItself', item.screenType)

export function hasChoices(item: LessonItem): boolean {
  const { options, tokens, characters, pairs } = item as Record<string, unknown>
  const choices = options ?? tokens ?? characters ?? pairs
  return !has('needsChoices', item.screenType) || (Array.isArray(choices) && choices.length > 0)
}

/** Matching needs at least two pairs to choose from and no more than fit on a screen. */
export const hasRequiredWordMatchingPairs = (item: LessonItem): boolean =>
  item.screenType !== 'Word_matching' || (item.pairs?.length >= 2 && item.pairs.length <= 4)

const getCards = (data: LessonWithProgress['data']): LessonItem[] => {
  const cards = Array.isArray(data) ? data : (data as CardLessonData | undefined)?.cards
  return Array.isArray(cards) ? cards : []
}

/** The playable cards of a lesson, in their order. */
export const getLessonItemsFromLessonData = (data: LessonWithProgress['data']): LessonItem[] =>
  getCards(data).filter(hasRequiredWordMatchingPairs)

/** Options of picture quizzes without a picture borrow that of the lesson's speaking card for the word. */
export function enrichImageQuizOptions(items: LessonItem[]): LessonItem[] {
  type Picture = Pick<WordOption, 'imgSrc' | 'filePath' | 'mediaUpdatedAt' | 'mediaType'>
  const pictures = new Map<string, Picture>()
  for (const item of items) {
    if (item.screenType !== 'Image_pronunciation' || !item.korean || !(item.imgSrc || item.filePath)) continue
    const { imgSrc, filePath, mediaUpdatedAt, mediaType } = item
    pictures.set(item.korean, { imgSrc, filePath, mediaUpdatedAt, mediaType })
  }
  if (pictures.size === 0) return items
  return items.map((item) =>
    item.screenType === 'Image_quiz' && item.options
      ? {
          ...item,
          options: item.options.map((option) =>
            option.imgSrc || option.filePath ? option : { ...option, ...pictures.get(option.word) },
          ),
        }
      : item,
  )
}
