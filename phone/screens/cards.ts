import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils'
import type { LessonItem, LessonItemOf, LessonScreenType } from '@/core/records/lesson'
import { wait } from '@/core/wait'
import { buildHangulTypingInputSequence } from '@/hangul/hangulTypingEngine'
import { getHangulTracingDefinition } from '@/hangul/model/tracingDefinitions'
import type { TracingPoint } from '@/hangul/types'
import {
  all,
  byLabel,
  find,
  labelOf,
  roleOf,
  seen,
  shown,
  tap,
  tapUntil,
  touch,
  until,
} from '../harness/screen'
import { placeOf, takeQuietScene } from '../layout/photographer'
import { spoken } from '../native/recognizer'

const LETTER_SIDE = 220
const STEPS = 10

const submit = () => tap('btn-lesson-submit')

async function choose({ answer }: { answer: string }) {
  await tap(
    () => shown((_, view) => roleOf(view) === 'radio' && `${labelOf(view)},`.startsWith(`${answer},`))[0],
  )
  await submit()
}

async function build(testId: string, pieces: string[]) {
  for (const piece of pieces) await tap(byLabel(testId, piece))
  await submit()
}

async function speak() {
  const before = spoken.length
  await until('an attempt', async () => {
    if (spoken.length > before) return true
    // The community's card lies over the day's first practice, which waits for it.
    touch(seen('btn-daily-popup-close'))
    // The sheet's own button lies over the card's.
    if (touch(all(/-record(-button)?$/).at(-1))) await wait(500)
  })
}

async function draw(points: TracingPoint[]) {
  const surface = await find('hangul-tracing-surface')
  const { width, height } = await until('the place to write', () => placeOf(surface))
  const side = Math.min(width, height)
  const scale = side / LETTER_SIDE
  const [left, top] = [(width - side) / 2, (height - side) / 2]
  const line = points.flatMap((to, place) => {
    const from = points[place - 1] ?? to
    return Array.from({ length: STEPS }, (_, step) => ({
      x: left + (from.x + ((to.x - from.x) * (step + 1)) / STEPS) * scale,
      y: top + (from.y + ((to.y - from.y) * (step + 1)) / STEPS) * scale,
    }))
  })
  await wait(100)
  fireGestureHandler(surface.find(({ props }) => props.gesture).props.gesture, line)
}

async function write(text: string) {
  await tapUntil('dialogue-writing-panel', ['btn-dialogue-pick-writing', 'btn-dialogue-message'])
  for (const { key } of buildHangulTypingInputSequence(text)) await tap(`hangul-typing-key-${key}`)
  await tap('btn-dialogue-send')
  await until('the keyboard to go', () => !seen('dialogue-writing-panel'))
}

const answers: { [Type in LessonScreenType]: (card: LessonItemOf<Type>) => Promise<void> } = {
  Listen_and_correct: choose,
  Voice_quiz: choose,
  Word_quiz: choose,
  Image_quiz: choose,
  Conversation_quiz: choose,
  Fill_in_the_blank: choose,
  Sentence_ordering: ({ tokens }) => build('sentence-ordering-token', tokens),
  Character_ordering: ({ correctAnswer }) => build('character-ordering-chip', correctAnswer),
  async Word_matching({ pairs }) {
    for (const { left, right } of pairs)
      await until(`${left.primary} to find its meaning`, () => {
        const word = byLabel(/^matching-left-/, left.primary)()
        if (!word) return true
        touch(word.props['aria-pressed'] ? byLabel(/^matching-right-/, right)() : word)
      })
  },
  async Hangul_typing({ inputSequence }) {
    for (const { key } of inputSequence) await tap(`hangul-typing-key-${key}-active`)
  },
  async Hangul_tracing({ tracingKey }) {
    await takeQuietScene()
    for (const { points } of getHangulTracingDefinition(tracingKey)!.strokes) await draw(points)
    await submit()
  },
  letter_pronunciation: speak,
  Image_pronunciation: speak,
  Conversation_Practice: speak,
  async Voca_dialogue_chat({ targetReply, followUpTargetReply }) {
    await write(targetReply)
    if (followUpTargetReply) await write(followUpTargetReply)
    await tap('btn-dialogue-continue')
  },
}

/** Answers each card rightly; the lesson then goes on by itself. */
export async function playCards(
  cards: LessonItem[],
  look?: (card: LessonItem, place: number) => Promise<void>,
) {
  for (const [place, card] of cards.entries()) {
    const progress = Math.round(((place + 1) / cards.length) * 100)
    await until(
      `card ${place + 1}, ${card.screenType}`,
      () => shown((props) => (props['aria-valuenow'] ?? props.accessibilityValue?.now) === progress)[0],
    )
    // A touch in the first moment of a card counts for the one before it.
    await wait(350)
    await look?.(card, place)
    await (answers[card.screenType] as (card: LessonItem) => Promise<void>)(card)
  }
}
