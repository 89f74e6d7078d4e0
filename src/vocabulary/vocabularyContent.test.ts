import { existsSync } from 'node:fs'
import type { LessonItem, WordMediaFields } from '@/core/records/lesson'
import { applyHangulTypingKey, createHangulTypingState } from '@/hangul/hangulTypingEngine'
import wordMediaRows from '../../supabase/seed/word_media.json'
import { CardTemplateService } from './cardTemplateService'
import { buildLibraryVocaLessonContent, LIBRARY_VOCA_LESSONS } from './libraryVocaLessonContent'
import { mapWordMedia, type WordMediaRow } from './wordMedia'

const allMedia = (wordMediaRows as unknown as WordMediaRow[]).map((row) =>
  mapWordMedia({ ...row, updated_at: '2026-01-01T00:00:00Z' }),
)
const mediaByKey = new Map(allMedia.map((media) => [media.storageKey, media]))
const mediaFolder = `${__dirname}/../../supabase/seed/media/word-media`

const fileExists = ({ filePath, mediaType }: WordMediaFields, file: string) =>
  existsSync(`${mediaFolder}/${mediaType === 'sentence' ? 'sentences' : 'words'}/${filePath}/${file}`)

const isFinishedByTyping = (card: LessonItem): boolean =>
  card.screenType === 'Hangul_typing' &&
  card.inputSequence.reduce(
    (state, { key }) => applyHangulTypingKey(state, key),
    createHangulTypingState(card.inputSequence),
  ).displayText === card.targetText

/** Every answer a card offers, as the learner reads it. */
function answersOf(card: LessonItem): string[] {
  if ('options' in card) return card.options.map((option) => ('word' in option ? option.word : option.option))
  if (card.screenType === 'Word_matching')
    return card.pairs.flatMap((pair) => [pair.left.primary, pair.right.toLowerCase()])
  return []
}

describe.each(LIBRARY_VOCA_LESSONS.map((lesson, index) => [index + 1, lesson] as const))(
  'day %i',
  (day, lesson) => {
    it('has ten cards with all their files, and every word of it can be typed', () => {
      const { id, data, progress } = buildLibraryVocaLessonContent(lesson, day)
      const cards = data as LessonItem[]
      expect(buildLibraryVocaLessonContent(lesson, day).data).toEqual(cards)
      expect(id).toBe(`library-voca-${day}`)
      expect(progress?.total_problems).toBe(10)
      expect(cards.map((card) => card.segmentIndex)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9])
      const typing = cards.filter((card) => card.screenType === 'Hangul_typing')
      expect(typing).toHaveLength(3)
      expect(typing.every(isFinishedByTyping)).toBe(true)
      for (const card of cards) {
        expect([card.filePath, fileExists(card, 'audio.mp3')]).toEqual([card.filePath, true])
        if (card.imgSrc) expect([card.filePath, fileExists(card, 'image.png')]).toEqual([card.filePath, true])
      }
    })

    it('makes a whole deck of flash cards, always the same, without a doubled or empty answer', () => {
      const own = [...lesson.words, ...lesson.words.map((word) => word.sentence), lesson.patternPrompt]
      const vocabulary = own.map(({ storageKey }, displayOrder) => ({
        ...mediaByKey.get(storageKey)!,
        role: 'target' as const,
        displayOrder,
      }))
      const rest = allMedia.filter(({ storageKey }) => !own.some((entry) => entry.storageKey === storageKey))
      const fallback = [
        ...rest.filter(({ mediaType }) => mediaType === 'word').slice(0, 15),
        ...rest.filter(({ mediaType }) => mediaType === 'sentence').slice(0, 10),
      ]
      const cards = CardTemplateService.generateCards(vocabulary, fallback, `mina/${lesson.id}`)
      expect(cards).toHaveLength(10)
      for (const card of cards) {
        const answers = answersOf(card)
        expect(answers.every((answer) => answer.trim())).toBe(true)
        expect(new Set(answers).size).toBe(answers.length)
        if ('answer' in card) expect(card.answer).toBeTruthy()
        if (card.screenType === 'Hangul_typing') expect(isFinishedByTyping(card)).toBe(true)
      }
    })
  },
)

test('whoever is new to Korean writes a syllable before the first words', () => {
  const [first, second] = [1, 2].map(
    (day) =>
      buildLibraryVocaLessonContent(LIBRARY_VOCA_LESSONS[day - 1]!, day, { isNewcomer: true })
        .data as LessonItem[],
  )
  const written = first!.flatMap((card) => (card.screenType === 'Hangul_tracing' ? [card.character] : []))
  expect([written, first!.length, second!.length]).toEqual([['ㄴ', 'ㅏ', '나'], 13, 10])
})
