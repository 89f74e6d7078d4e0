import type { LessonItem } from '@/core/records/lesson'
import type { RetryProgressFields } from '@/core/records/progress'
import {
  getCurrentCard,
  getProgressPercent,
  getProgressSnapshot,
  isLastCard,
  type LessonCommand,
  type LessonEvent,
  type LessonRules,
  type LessonRun,
  lessonStep,
  startLesson,
} from './lessonRun'

type Input = LessonEvent extends infer E ? (E extends LessonEvent ? Omit<E, 'showing'> : never) : never

const wordQuiz = (word: string): LessonItem => ({
  screenType: 'Word_quiz',
  questionText: word,
  options: [{ word }, { word: '다른' }],
  answer: word,
})
const ordering = (sentence: string): LessonItem => ({
  screenType: 'Sentence_ordering',
  targetSentence: sentence,
  translation: '',
  tokens: sentence.split(' '),
})
const letter = (korean: string, voice?: string): LessonItem => ({
  screenType: 'letter_pronunciation',
  symbol: korean,
  korean,
  english: '',
  pronunciation: '',
  voice,
})
const dialogue: LessonItem = {
  screenType: 'Voca_dialogue_chat',
  aiMessages: [],
  targetReply: '네',
  answer: '네',
  nextHook: '',
}

/** Plays a lesson with a clock of its own; delayed steps come due when the clock passes them. */
class Player {
  run: LessonRun
  now = 1000
  done: LessonCommand[] = []
  private waiting: { at: number; event: LessonEvent }[] = []

  constructor(
    cards: LessonItem[],
    rules: Partial<LessonRules> = {},
    position: { index: number; progress?: RetryProgressFields } = { index: 0 },
  ) {
    const all = { cards, retries: false, confirmsSpeech: false, isLibraryVocabulary: false, ...rules }
    const step = startLesson(all, position, this.now)
    this.run = step.state
    this.perform(step.commands)
    this.wait(400)
  }

  private perform(commands: LessonCommand[]) {
    this.done.push(...commands)
    for (const command of commands)
      if (command.type === 'later')
        this.waiting.push({
          at: this.now + (typeof command.after === 'number' ? command.after : 1500),
          event: command.event,
        })
  }

  private apply(event: LessonEvent) {
    const step = lessonStep(this.run, event, this.now)
    this.run = step.state
    this.perform(step.commands)
  }

  send(...inputs: Input[]) {
    const { showing } = this.run
    for (const input of inputs) this.apply({ ...input, showing } as LessonEvent)
    return this
  }

  wait(ms: number) {
    const end = this.now + ms
    for (;;) {
      const next = this.waiting.filter(({ at }) => at <= end).sort((a, b) => a.at - b.at)[0]
      if (!next) break
      this.waiting = this.waiting.filter((entry) => entry !== next)
      this.now = next.at
      this.apply(next.event)
    }
    this.now = end
    return this
  }

  /** Answers the card on screen and presses the button that moves on. */
  answer(answer: string) {
    return this.send({ type: 'answer', answer }, { type: 'submit' })
      .wait(400)
      .send({ type: 'next' })
      .wait(400)
  }

  get shown() {
    return this.run.isFinished ? 'finished' : this.run.notice ? 'notice' : this.run.index
  }

  commands<D extends LessonCommand['type']>(name: D) {
    return this.done.filter((c): c is Extract<LessonCommand, { type: D }> => c.type === name)
  }
}

const score = (value: number | null): Input => ({
  type: 'spoken',
  result: { score: value, isCorrect: (value ?? 0) >= 80 },
})

describe('answers', () => {
  it('judges an answer that is given and submitted in one turn, and only once', () => {
    const p = new Player([wordQuiz('물'), wordQuiz('불')])
    p.send(
      { type: 'answer', answer: '물' },
      { type: 'submit' },
      { type: 'submit' },
      { type: 'answer', answer: '불' },
    )
    expect(p.run).toMatchObject({ verdict: 'correct', answer: '물' })
    expect(p.commands('playFeedback')).toEqual([{ type: 'playFeedback', isCorrect: true }])
  })

  it('does not judge an answer that was taken back', () => {
    const p = new Player([ordering('저는 학생이에요')])
    p.send({ type: 'answer', answer: '저는' }, { type: 'answer', answer: null }, { type: 'submit' })
    expect(p.run.verdict).toBe('none')
  })

  it('shows the verdict to someone who presses Submit twice, then moves on by itself once', () => {
    const p = new Player([wordQuiz('물'), wordQuiz('불'), wordQuiz('풀')])
    p.send({ type: 'answer', answer: '불' }, { type: 'submit' }).wait(120).send({ type: 'next' })
    expect(p.shown).toBe(0)
    p.wait(1400)
    expect(p.shown).toBe(1)
    p.wait(10_000)
    expect(p.shown).toBe(1)
  })

  it('leaves no unanswered question behind', () => {
    expect(new Player([wordQuiz('물'), wordQuiz('불')]).send({ type: 'next' }).shown).toBe(0)
    expect(new Player([dialogue, wordQuiz('불')]).send({ type: 'next' }, { type: 'next' }).shown).toBe(1)
  })
})

it('leaves a card that can not be drawn', () => {
  const p = new Player([wordQuiz('물'), wordQuiz('불')], { retries: true })
  expect(p.send({ type: 'broken' }, { type: 'broken' }).shown).toBe(1)
  expect(p.run.missed).toEqual([])
})

describe('steps of a card that has been left', () => {
  it.each<[string, Partial<LessonRules>, Input[], Input]>([
    [
      'result overlay of a scene card',
      { confirmsSpeech: true },
      [score(90), { type: 'spokenDone', isCorrect: true }],
      { type: 'confirmSpoken', isCorrect: true },
    ],
    ['reaction after speaking', {}, [{ type: 'spokenDone', isCorrect: true }], { type: 'next' }],
    ['good attempt in a vocabulary lesson', { isLibraryVocabulary: true }, [score(95)], { type: 'next' }],
    [
      'practice sheet closed after a good attempt',
      {},
      [{ type: 'openPractice' }, score(95), { type: 'closePractice' }],
      { type: 'next' },
    ],
  ])('%s: the learner moves on first, the late step skips nothing', (_, rules, inputs, press) => {
    const p = new Player([letter('가'), letter('나'), letter('다')], rules)
    p.send(...inputs)
      .wait(500)
      .send(press)
    expect(p.shown).toBe(1)
    p.wait(10_000)
    expect(p.shown).toBe(1)
  })

  it('moves on by itself when the learner does nothing', () => {
    const p = new Player([letter('가'), letter('나')], { isLibraryVocabulary: true })
    expect(p.send(score(95)).wait(999).shown).toBe(0)
    expect(p.wait(1).shown).toBe(1)
  })

  it('takes two presses within 300 ms as one, also before the last card', () => {
    const p = new Player([letter('가'), letter('나')])
    p.send({ type: 'next' }).wait(200).send({ type: 'next' })
    expect(p.shown).toBe(1)
    expect(p.wait(200).send({ type: 'next' }).shown).toBe('finished')
    p.send({ type: 'next' }).wait(5000)
    expect(p.commands('complete')).toHaveLength(1)
  })
})

describe('speaking', () => {
  it('an attempt without a score leaves the card as it was', () => {
    const p = new Player([letter('가'), letter('나')], { confirmsSpeech: true })
    p.send(score(null))
    expect(p.run.spoken).toBeNull()
    p.send(score(40))
    expect(p.run.spoken).toEqual({ score: 40, isCorrect: false })
    p.send({ type: 'confirmSpoken', isCorrect: false })
    expect(p.commands('react')).toEqual([{ type: 'react', isCorrect: false, force: false }])
    expect(p.run).toMatchObject({ index: 1, spoken: null })
  })

  it('a failed attempt cancels the step that an earlier good one has started', () => {
    const p = new Player([letter('가'), letter('나')], { isLibraryVocabulary: true })
    expect(p.send(score(95)).wait(500).send(score(20)).wait(5000).shown).toBe(0)
    expect(p.commands('react')).toEqual([])
  })

  it('lets the character react once for a result in the practice sheet and its closing', () => {
    const p = new Player([letter('가'), letter('나')])
    p.send({ type: 'openPractice' }, score(30), score(95), { type: 'closePractice' })
    expect(p.commands('react')).toHaveLength(1)
    expect(p.wait(1499).shown).toBe(0)
    expect(p.wait(1).shown).toBe(1)
  })

  it('stays on the card when the sheet is closed after wrong attempts only', () => {
    const p = new Player([letter('가'), letter('나')])
    expect(p.send({ type: 'openPractice' }, score(30), { type: 'closePractice' }).wait(9000).shown).toBe(0)
  })
})

describe('recordings', () => {
  it('hold the card until they were heard, three seconds at most', () => {
    const p = new Player([letter('가', 'ga'), letter('나')])
    expect(p.run.isHeard).toBe(false)
    expect(p.commands('playCard')).toHaveLength(1)
    p.wait(2599)
    expect(p.run.isHeard).toBe(false)
    p.wait(1)
    expect(p.run.isHeard).toBe(true)
  })
})

describe('the second pass', () => {
  const cards = [
    ordering('나는 가요'),
    wordQuiz('일'),
    ordering('물 주세요'),
    ordering('네 좋아요'),
    wordQuiz('사'),
  ]

  it('brings missed cards back, those over the picture first, with a notice between the groups', () => {
    const p = new Player(cards, { retries: true })
    p.answer('나는 가요').answer('틀린').answer('물 주세요').answer('틀린')
    expect(p.shown).toBe(4)
    p.send({ type: 'answer', answer: '틀린' }, { type: 'submit' })
    expect(isLastCard(p.run)).toBe(false)
    p.wait(400).send({ type: 'next' }).wait(400)
    expect(p.commands('reactToRetry')).toHaveLength(1)
    expect(p.run.retryQueue.map((entry) => entry.itemIndex)).toEqual([1, 4, 3])

    p.answer('일').send({ type: 'answer', answer: '사' }, { type: 'submit' }).wait(400).send({ type: 'next' })
    expect(p.shown).toBe('notice')
    expect(getCurrentCard(p.run)).toBeNull()
    expect(getProgressPercent(p.run)).toBe(100)
    p.send({ type: 'next' }).wait(899)
    expect(p.shown).toBe('notice')
    p.wait(1)
    expect(p.shown).toBe(3)
    expect(isLastCard(p.run)).toBe(true)
    expect(p.wait(400).answer('네 좋아요').shown).toBe('finished')
  })

  it('shows a card three times at most, each time afresh', () => {
    const p = new Player([wordQuiz('일')], { retries: true })
    const showings = [p.run.showing]
    for (let i = 0; i < 2; i++) {
      p.answer('틀린')
      expect(p.run).toMatchObject({ answer: null, verdict: 'none' })
      showings.push(p.run.showing)
    }
    expect(new Set(showings).size).toBe(3)
    expect(p.answer('틀린').shown).toBe('finished')
  })

  it('does not exist where missed cards stay missed', () => {
    expect(new Player([wordQuiz('일')]).answer('틀린').shown).toBe('finished')
  })

  it('still comes when the first pass was interrupted after a wrong answer', () => {
    const two = [wordQuiz('일'), wordQuiz('이')]
    const saved = new Player(two, { retries: true }).answer('틀린').commands('saveProgress').at(-1)!.progress
    const resumed = new Player(two, { retries: true }, { index: saved.problemIndex, progress: saved })
    expect(resumed.answer('이').run).toMatchObject({ phase: 'retry', index: 0 })
  })

  it('goes on where it was interrupted', () => {
    const p = new Player(cards, { retries: true }, { index: 1 })
    for (let i = 0; i < 4; i++) p.answer('틀린')
    p.answer('일')
    const saved = p.commands('saveProgress').at(-1)?.progress
    expect(saved).toEqual(getProgressSnapshot(p.run))
    const resumed = new Player(cards, { retries: true }, { index: 0, progress: saved })
    expect(resumed.run).toMatchObject({ phase: 'retry', index: p.run.index, retryQueue: p.run.retryQueue })
    expect(resumed.commands('reactToRetry')).toEqual([])
  })

  it.each<[string, object, number | null]>([
    ['position beyond the queue', { retryPosition: 7 }, 2],
    ['negative position', { retryPosition: -1 }, 0],
    [
      'unusable entries',
      { retryQueue: [{ itemIndex: 9, retryAppearance: 1, group: 'standard' }, null] },
      null,
    ],
    ['no list', { retryQueue: 'x' }, null],
  ])('stored state is not trusted: %s', (_, change, position) => {
    const retryQueue = [1, 4, 3].map((itemIndex) => ({ itemIndex, retryAppearance: 1, group: 'standard' }))
    const progress = { retryPhase: 'retry', retryQueue, retryCounts: { 1: 1.7, 2: 0 }, ...change }
    const { run } = new Player(
      cards,
      { retries: true },
      { index: 2, progress: progress as RetryProgressFields },
    )
    if (position === null) expect(run).toMatchObject({ phase: 'main', index: 2 })
    else expect(run).toMatchObject({ phase: 'retry', retryPosition: position, retryCounts: { 1: 1 } })
  })
})

describe('a lesson was perfect', () => {
  const cards = [wordQuiz('물'), letter('나')]
  const said = (value: number): Input[] => [score(value), { type: 'next' }]
  it.each<[string, boolean, (p: Player) => Player, { index: number; progress?: object }?]>([
    ['when everything was right', true, (p) => p.answer('물').send(...said(90))],
    ['also for who skips what they cannot say', true, (p) => p.answer('물').send({ type: 'next' })],
    ['not after a wrong answer', false, (p) => p.answer('다른').send(...said(90))],
    [
      'not when it came back and was right then',
      false,
      (p) =>
        p
          .answer('다른')
          .send(...said(90))
          .wait(400)
          .answer('물'),
    ],
    ['not after a wrong attempt to say it', false, (p) => p.answer('물').send(score(20), ...said(90))],
    [
      'not when a mistake lies before a reload',
      false,
      (p) => p,
      { index: 1, progress: { hasMistakes: true } },
    ],
    ['when none does', true, (p) => p, { index: 1, progress: { hasMistakes: false } }],
    ['not when nobody knows how it began', false, (p) => p, { index: 1 }],
  ])('%s', (_, isPerfect, play, ...[position]) => {
    const retries = !position
    expect(play(new Player(cards, { retries }, position)).run.hasMistakes).toBe(!isPerfect)
  })
})

describe('position', () => {
  it('is kept with every step, as the card about to be shown', () => {
    const p = new Player([letter('가'), letter('나'), letter('다')], {}, { index: 1 })
    p.send({ type: 'next' }).wait(400).send({ type: 'next' })
    expect(p.commands('saveProgress').map((c) => c.progress)).toEqual([{ problemIndex: 2, totalProblems: 3 }])
  })

  it.each([
    [-3, 0],
    [99, 1],
    [Number.NaN, 0],
  ])('index %d opens card %d', (index, shown) => {
    expect(new Player([letter('가'), letter('나')], {}, { index }).shown).toBe(shown)
  })
})
