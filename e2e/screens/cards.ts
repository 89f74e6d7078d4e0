import { expect, type Page } from '@playwright/test'
import type { LessonItem, LessonItemOf, LessonScreenType } from '@/core/records/lesson'
import { buildHangulTypingInputSequence } from '@/hangul/hangulTypingEngine'
import { getHangulTracingDefinition } from '@/hangul/model/tracingDefinitions'
import { finger } from './tracing'

type Answers = { [T in LessonScreenType]: (card: LessonItemOf<T>) => Promise<void> }

/** A lesson's cards, each answered through what a learner sees on it. */
export const cards = (page: Page) => {
  const screen = page.getByTestId('screen-lesson-content').filter({ visible: true })
  const submit = screen.getByTestId('btn-lesson-submit')
  const goOn = screen.getByTestId('btn-lesson-continue')
  const named = (testId: string, name: string) =>
    screen.locator(`[data-testid="${testId}"][aria-label="${name}"]`).first()
  const option = (text: string) => screen.getByRole('radio', { name: new RegExp(`^${quoted(text)}(,|$)`) })

  const choose = async (text: string) => {
    await option(text).click()
    await submit.click()
  }
  const build = async (testId: string, pieces: string[]) => {
    for (const piece of pieces) await named(testId, piece).click()
    await submit.click()
  }
  const passSpeaking = () =>
    screen
      .getByText(/can.t speak now/i)
      .first()
      .click()
  const writeReply = async (text: string) => {
    await screen.getByTestId('btn-dialogue-message').click()
    const byWriting = screen.getByTestId('btn-dialogue-pick-writing')
    const keyboard = screen.getByTestId('dialogue-writing-panel')
    await expect(byWriting.or(keyboard)).toBeVisible()
    if (await byWriting.isVisible()) await byWriting.click()
    for (const { key } of buildHangulTypingInputSequence(text))
      await keyboard.getByTestId(`hangul-typing-key-${key}`).click()
    await screen.getByTestId('btn-dialogue-send').click()
  }

  const answers: Answers = {
    Listen_and_correct: ({ answer }) => choose(answer),
    Voice_quiz: ({ answer }) => choose(answer),
    Word_quiz: ({ answer }) => choose(answer),
    Image_quiz: ({ answer }) => choose(answer),
    Conversation_quiz: ({ answer }) => choose(answer),
    Fill_in_the_blank: ({ answer }) => choose(answer),
    Sentence_ordering: ({ tokens }) => build('sentence-ordering-token', tokens),
    Character_ordering: ({ correctAnswer }) => build('character-ordering-chip', correctAnswer),
    Word_matching: async ({ pairs }) => {
      for (const { left, right } of pairs) {
        await screen.getByRole('button', { name: left.primary, exact: true }).click()
        await screen.getByRole('button', { name: right, exact: true }).click()
      }
    },
    Hangul_typing: async ({ inputSequence }) => {
      for (const { key } of inputSequence) await screen.getByTestId(`hangul-typing-key-${key}-active`).click()
    },
    Hangul_tracing: async ({ tracingKey }) => {
      const draw = finger(page)
      for (const { points } of getHangulTracingDefinition(tracingKey)!.strokes) await draw(points)
      await submit.click()
    },
    letter_pronunciation: () => screen.getByTestId('btn-letter-pronunciation-skip').click(),
    Image_pronunciation: passSpeaking,
    Conversation_Practice: passSpeaking,
    Voca_dialogue_chat: async ({ targetReply, followUpTargetReply }) => {
      await writeReply(targetReply)
      if (followUpTargetReply) await writeReply(followUpTargetReply)
      await screen.getByTestId('btn-dialogue-continue').click()
    },
  }

  return {
    screen,
    submit,
    goOn,
    option,
    right: screen.getByTestId('mark-correct'),
    wrong: screen.getByTestId('mark-incorrect'),

    /** Waits until this card of so many is on screen. */
    expectCard: (place: number, total: number) =>
      expect(screen.getByRole('progressbar')).toHaveAttribute(
        'aria-valuenow',
        String(Math.round((place / total) * 100)),
      ),

    answer: (card: LessonItem) => (answers[card.screenType] as (card: LessonItem) => Promise<void>)(card),
  }
}

const quoted = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
