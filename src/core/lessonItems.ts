import type {
  CardLessonData,
  LessonItem,
  LessonScreenType,
  LessonWithProgress,
  WordOption,
} from './records/lesson'

/** Cards that stand over the scene's picture in lessons that have one. */
export const BACKGROUND_CARD_TYPES: readonly LessonScreenType[] = [
  'Image_quiz',
  'Listen_and_correct',
  'Word_quiz',
  'Conversation_Practice',
]

export const isBackgroundCardType = (screenType: string): boolean =>
  (BACKGROUND_CARD_TYPES as readonly string[]).includes(screenType)

export const reorderBackgroundFirst = <T extends { screenType: string }>(cards: readonly T[]): T[] => [
  ...cards.filter((card) => isBackgroundCardType(card.screenType)),
  ...cards.filter((card) => !isBackgroundCardType(card.screenType)),
]

const SPEAKING_TYPES: readonly LessonScreenType[] = [
  'letter_pronunciation',
  'Image_pronunciation',
  'Conversation_Practice',
]

export const isSpeakingLessonItem = (item: LessonItem | null): boolean =>
  item !== null && SPEAKING_TYPES.includes(item.screenType)

/** Whether the card takes an answer, as opposed to being spoken. */
export const isQuizLessonItem = (item: LessonItem | null): boolean =>
  item !== null && !SPEAKING_TYPES.includes(item.screenType)

/** A question without anything to choose from can't be answered. */
export function hasChoices(item: LessonItem): boolean {
  const { options, tokens, characters, pairs } = item as Record<string, unknown>
  const choices = options ?? tokens ?? characters ?? pairs
  const needsChoices = /quiz|ordering|matching|blank|Listen/.test(item.screenType)
  return !needsChoices || (Array.isArray(choices) && choices.length > 0)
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
