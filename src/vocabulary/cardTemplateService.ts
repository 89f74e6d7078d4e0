import { reorderBackgroundFirst } from '@/core/lessonItems'
import type { DeckRecord } from '@/core/records/progress'
import { seededShuffle } from '@/core/seededShuffle'
import { buildFlashCard } from './model/buildFlashCard'
import { type CardTargetUsage, canUseTarget, trackTargetUsage } from './model/cardTargetUsage'
import {
  CARD_TEMPLATES,
  type CardTemplate,
  CONVERSATION_PRACTICE,
  FILL_IN_THE_BLANK,
  getWordSlots,
  isEligibleHangulTypingTarget,
  SENTENCE_ORDERING,
} from './model/cardTemplates'
import { chooseWrongAnswers } from './model/wrongAnswers'
import type { FlashCard, VocabularyWithRole, WordMedia } from './types'
import { meetsRequirements } from './wordMedia'

export { MAX_CARD_TYPES_PER_TARGET } from './model/cardTargetUsage'

type Deck = { usage: CardTargetUsage; seed: string; fallback: readonly WordMedia[] }

function makeCard(
  deck: Deck,
  template: CardTemplate,
  target: VocabularyWithRole | undefined,
  pool: readonly WordMedia[] = [],
  position = 0,
): FlashCard | null {
  const { screenType, requirements } = template
  if (!target || !meetsRequirements(target, requirements)) return null
  if (!canUseTarget(target.storageKey, screenType, deck.usage)) return null
  // Any entry may lend a word to a blank, so those are taken as they come.
  const others =
    screenType === 'Fill_in_the_blank' ? pool : chooseWrongAnswers(target, template, pool, deck.fallback)
  if (others.length < (requirements.minOptions ?? 1) - 1) return null
  const card = buildFlashCard(screenType, {
    target,
    others,
    segmentIndex: target.sourceSegmentIndex ?? target.displayOrder,
    optionIndex: target.sourceOptionIndex ?? position,
    shuffle: (items) => seededShuffle(items, `${deck.seed}/${screenType}/${target.storageKey}`),
  })
  if (card) trackTargetUsage(target.storageKey, screenType, deck.usage)
  return card
}

/** One card for each slot; the slots take turns with the words, so that each word is met in other ways. */
function makeWordCards(deck: Deck, targets: VocabularyWithRole[], options: VocabularyWithRole[]) {
  return getWordSlots(targets).map((template, slot) => {
    const { screenType, requirements } = template
    const candidates = targets.filter(
      (target) =>
        meetsRequirements(target, requirements) &&
        (screenType !== 'Hangul_typing' || isEligibleHangulTypingTarget(target)),
    )
    const enough = screenType === 'Word_matching' ? 2 : 4
    const pool = targets.length >= enough ? [...targets, ...options] : options
    for (let turn = 0; turn < candidates.length; turn++) {
      const position = (slot + turn) % candidates.length
      const card = makeCard(deck, template, candidates[position], pool, position)
      if (card) return card
    }
    return null
  })
}

function makeSentenceCards(deck: Deck, targets: VocabularyWithRole[], vocabulary: VocabularyWithRole[]) {
  const isSaidByLearner = ({ sourceOptionIndex = 0 }: VocabularyWithRole) => sourceOptionIndex > 0
  const said = targets.filter(isSaidByLearner)
  const heard = targets.filter((target) => !isSaidByLearner(target))
  const words = [...vocabulary, ...deck.fallback]
  const ordered = seededShuffle(said.length > 0 ? said : targets, `${deck.seed}/sentences`)
  return [
    makeCard(deck, FILL_IN_THE_BLANK, heard[0], words),
    makeCard(deck, FILL_IN_THE_BLANK, heard[1], words),
    makeCard(deck, SENTENCE_ORDERING, ordered[0]),
    makeCard(deck, CONVERSATION_PRACTICE, ordered[1] ?? ordered[0]),
  ]
}

/**
 * The cards of a lesson: up to six for its words and four for its sentences, fewer when the vocabulary is small.
 *
 * `fallback` lends wrong answers when the lesson has too few of its own. `seed` names learner and lesson: with
 * the same seed and vocabulary the deck is the same, so that a lesson goes on where it was left.
 */
function generateCards(
  vocabulary: VocabularyWithRole[],
  fallback: readonly WordMedia[] = [],
  seed = vocabulary.map(({ storageKey }) => storageKey).join(),
): FlashCard[] {
  const deck: Deck = { usage: { byType: new Map() }, seed, fallback }
  const targets = vocabulary.filter(({ role }) => role === 'target')
  const cards = [
    ...makeWordCards(
      deck,
      targets.filter(({ mediaType }) => mediaType === 'word'),
      vocabulary.filter(({ role }) => role !== 'target'),
    ),
    ...makeSentenceCards(
      deck,
      targets.filter(({ mediaType }) => mediaType === 'sentence'),
      vocabulary,
    ),
  ]
  return reorderBackgroundFirst(cards.filter((card) => card !== null))
}

/**
 * The same cards again, whatever else the lesson would teach by now. Null in the place of one that can't be made any
 * more. The vocabulary stands as it did when they were made.
 */
function remakeCards(
  cards: DeckRecord['cards'],
  vocabulary: (VocabularyWithRole | undefined)[],
  seed: string,
): (FlashCard | null)[] {
  const deck: Deck = { usage: { byType: new Map() }, seed, fallback: [] }
  const pool = vocabulary.filter((entry) => entry !== undefined)
  return cards.map(({ screenType, segmentIndex, optionIndex }) => {
    const template = CARD_TEMPLATES.get(screenType)
    return template ? makeCard(deck, template, vocabulary[segmentIndex], pool, optionIndex) : null
  })
}

export const CardTemplateService = { generateCards, remakeCards }
