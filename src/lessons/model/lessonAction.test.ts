import type { LessonItem } from '@/core/records/lesson'
import { getLessonAction } from './lessonAction'
import { type LessonRun, startLesson } from './lessonRun'

const run = (card: object, changes: Partial<LessonRun> = {}): LessonRun => ({
  ...startLesson(
    {
      cards: [card as LessonItem],
      retries: false,
      confirmsSpeech: changes.confirmsSpeech ?? false,
      isLibraryVocabulary: changes.isLibraryVocabulary ?? false,
    },
    { index: 0 },
    0,
  ).state,
  ...changes,
})
const quiz = { screenType: 'Word_quiz' }
const typing = { screenType: 'Hangul_typing' }
const letter = { screenType: 'letter_pronunciation' }
const good = { score: 90, isCorrect: true }

it.each<[string, LessonRun, boolean, object | null]>([
  ['question without an answer', run(quiz), false, { kind: 'submit', isReady: false }],
  ['blank answer', run(quiz, { answer: ' ' }), false, { kind: 'submit', isReady: false }],
  ['answered question', run(quiz, { answer: '물' }), true, { kind: 'submit', isReady: true }],
  ['judged question', run(quiz, { verdict: 'incorrect' }), true, { kind: 'result', isCorrect: false }],
  ['typing under way', run(typing), false, null],
  ['typed', run(typing, { verdict: 'correct' }), false, { kind: 'result', isCorrect: true }],
  ['dialogue', run({ screenType: 'Voca_dialogue_chat' }), false, null],
  ['letter not heard yet', run(letter, { isHeard: false }), false, { kind: 'wait' }],
  ['letter', run(letter), false, { kind: 'next', isLast: true }],
  ['letter of a word', run({ ...letter, lexicalUnitId: 'w', segmentIndex: 0 }), false, null],
  ['letter in a scene lesson', run(letter, { confirmsSpeech: true }), true, null],
  [
    'spoken letter in a scene lesson',
    run(letter, { confirmsSpeech: true, spoken: good }),
    true,
    { kind: 'confirmSpoken', isCorrect: true },
  ],
  [
    'while the practice sheet is open',
    run(letter, { confirmsSpeech: true, spoken: good, practice: { isOpen: true, wasCorrect: true } }),
    true,
    null,
  ],
  [
    'fixed result',
    run(letter, { isLibraryVocabulary: true, fixedSpeechResult: good }),
    false,
    { kind: 'confirmSpoken', isCorrect: true },
  ],
])('%s', (_, lesson, isScene, action) => {
  expect(getLessonAction(lesson, { isSceneLesson: isScene, thumbnailUrl: null })).toEqual(action)
})

it('a sentence over an episode’s picture has its own way on', () => {
  const episode = { isSceneLesson: false, thumbnailUrl: 'poster.jpg' }
  expect(getLessonAction(run({ screenType: 'Conversation_Practice' }), episode)).toBeNull()
  expect(getLessonAction(run(letter), episode)).toEqual({ kind: 'next', isLast: true })
})
