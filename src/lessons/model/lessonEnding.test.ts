import type { LessonItem, LessonType, UserLessonProgress } from '@/core/records/lesson'
import type { Exit } from '@/navigation/takeExit'
import type { LessonContentParams } from '../types'
import {
  buildCompletionParams,
  getDramaFlashCardReviewWordMediaKeys,
  getLessonExit,
  getTaught,
} from './lessonEnding'
import { describeLesson, type LessonFacts } from './lessonFacts'

type Change = Partial<LessonContentParams> & {
  type?: LessonType
  data?: unknown
  progress?: Partial<UserLessonProgress>
}

const open = ({ type = 'card', data = [], progress, ...params }: Change): LessonContentParams =>
  ({
    lessonId: 'lesson',
    lessonNumber: 1,
    preloadedLessonData: {
      id: params.lessonId ?? 'lesson',
      title: 'Title',
      lesson_type: type,
      data,
      progress,
    },
    ...params,
  }) as LessonContentParams

describe('what a lesson is', () => {
  it.each<[string, Change, Partial<LessonFacts>]>([
    [
      'library cards',
      { currentProblemIndex: 2 },
      { itemType: 'card', startIndex: 2, retries: false, confirmsSpeech: false },
    ],
    [
      'scene cards',
      { type: 'simulation_card', sourceCourseItemDomainType: 'scene', sceneId: 's', sourceCourseItemId: 'i' },
      {
        itemType: 'simulation_card',
        progressItemId: 's',
        retries: true,
        confirmsSpeech: true,
        isSceneLesson: true,
      },
    ],
    [
      'episode cards',
      { type: 'drama_flash_card' },
      { retries: true, confirmsSpeech: true, isSceneLesson: false },
    ],
    [
      'finished lesson',
      {
        currentProblemIndex: 3,
        progress: { status: 'completed', current_problem_index: 5, total_problems: 5 },
      },
      { isReplay: true, startIndex: 0 },
    ],
    [
      'completed, but not to its end',
      {
        currentProblemIndex: 3,
        progress: { status: 'completed', current_problem_index: 3, total_problems: 5 },
      },
      { isReplay: false, startIndex: 3 },
    ],
    [
      'scene of which only the conversation is done',
      {
        progress: { status: 'completed', current_problem_index: 0, total_problems: 0, completedSegments: 4 },
      },
      { isReplay: false },
    ],
  ])('%s', (_, change, facts) => {
    expect(describeLesson(open(change), false)).toMatchObject(facts)
  })
})

describe('leaving in the middle', () => {
  const roadmap = [{ name: 'index', state: { routes: [{ name: 'CourseRoadmap' }] } }]
  it.each<[string, Change, object[], Exit]>([
    [
      'home path',
      { returnTo: 'HomeLearningPath', returnLibraryTab: 'clip', sourceCourseId: 'c' },
      [],
      { to: 'home' },
    ],
    ['drama', { returnTo: 'StoryDramaDetail', returnDramaId: 'd' }, [], { to: 'drama', dramaId: 'd' }],
    [
      'vocabulary day',
      { lessonId: 'library-voca-1', returnLibraryTab: 'clip' },
      [],
      { to: 'library', tab: 'voca' },
    ],
    ['library card lesson', { source: 'lesson_screen' }, [], { to: 'library', tab: 'cardlesson' }],
    ['course lesson over its roadmap', { sourceCourseId: 'c' }, roadmap, { to: 'back' }],
    ['course lesson from nowhere', { sourceCourseId: 'c' }, [], { to: 'courseOverview' }],
    ['lesson without a course', {}, [], { to: 'back' }],
  ])('%s', (_, change, routes, exit) => {
    const params = open(change)
    expect(getLessonExit(params, describeLesson(params, false), routes)).toEqual(exit)
  })
})

describe('handing over', () => {
  const handOver = (change: Change) => {
    const params = open(change)
    return buildCompletionParams(params, describeLesson(params, false), 'Lesson')
  }
  const cards = [
    {
      screenType: 'letter_pronunciation',
      mediaType: 'word',
      korean: '물',
      pronunciation: 'mul',
      filePath: 'w',
    },
    {
      screenType: 'letter_pronunciation',
      mediaType: 'sentence',
      korean: '물 주세요',
      pronunciation: 'mul ju-se-yo',
      filePath: 's',
    },
  ] as LessonItem[]
  const water = { storageKey: 'w', isWord: true, wordKor: '물', meaningEn: '', roman: 'mul' }

  it('gives a vocabulary day its words and its tab, and a set of the home path its sentence too', () => {
    const ofDay = cards.map((card) => ({ ...card, contentSource: 'library_voca' }))
    const { returnLibraryTab, completionVocabulary } = handOver({ lessonId: 'library-voca-1', data: ofDay })
    expect([returnLibraryTab, completionVocabulary]).toEqual(['voca', [water]])

    const change = { lessonId: 'voca_12', returnTo: 'HomeLearningPath' as const, data: cards }
    const atHome = handOver(change)
    const sentence = { ...water, storageKey: 's', isWord: false, wordKor: '물 주세요', roman: 'mul ju-se-yo' }
    expect(atHome).toMatchObject({ returnTo: 'HomeLearningPath', completionVocabulary: [water, sentence] })
    expect(atHome).not.toHaveProperty('returnLibraryTab')
    expect(getTaught(open(change).preloadedLessonData)).toEqual({
      words: [
        { key: 'w', isWord: true },
        { key: 's', isWord: false },
      ],
    })
  })

  it('lists what a card lesson has taught, each once, and that comes up for review', () => {
    const options = [
      { word: '은행', en: 'bank', filePath: 'bank', romanization: 'eun-haeng' },
      { word: '약국', en: 'pharmacy', filePath: 'pharmacy' },
    ]
    const lesson = [
      { screenType: 'Hangul_tracing', tracingKey: 'a', character: 'ㅏ', pronunciation: 'a' },
      { screenType: 'letter_pronunciation', symbol: 'ㅏ', korean: 'ㅏ', english: 'a', pronunciation: 'a' },
      { screenType: 'Hangul_typing', targetText: '은행', meaning: 'bank' },
      { screenType: 'Word_quiz', questionText: 'bank', options, answer: '은행' },
      {
        screenType: 'Word_matching',
        pairs: [
          { left: { primary: '물', secondary: 'mul', lexicalUnitId: 'water' }, right: 'water' },
          { left: { primary: '은행' }, right: 'bank' },
        ],
      },
      {
        screenType: 'Fill_in_the_blank',
        lexicalUnitId: 'next-to',
        sentence: '은행 ___ 있어요.',
        sentenceRomanization: 'eun-haeng ___ i-sseo-yo',
        options: [{ word: '옆에', romanization: 'yeo-pe' }],
        answer: '옆에',
        translation: 'It’s next to the bank.',
      },
      { screenType: 'Sentence_ordering', targetSentence: '은행 옆에 있어요', translation: 'Again.' },
      {
        screenType: 'Character_ordering',
        correctAnswer: ['우', '유'],
        characters: [],
        question: 'milk',
        filePath: 'milk',
      },
      { screenType: 'Hangul_typing', targetText: '나', meaning: 'I, without word media' },
    ]
    const { completionVocabulary } = handOver({ data: lesson })
    expect(completionVocabulary).toMatchObject([
      { wordKor: '은행', meaningEn: 'bank', storageKey: 'bank', roman: 'eun-haeng' },
      { wordKor: '물', meaningEn: 'water', storageKey: 'water', roman: 'mul' },
      { wordKor: '은행 옆에 있어요.', roman: 'eun-haeng yeo-pe i-sseo-yo', isWord: false },
      { wordKor: '우유', meaningEn: 'milk' },
    ])
    expect(getTaught(open({ data: lesson }).preloadedLessonData)).toEqual({
      words: completionVocabulary?.map(({ storageKey }) => ({
        key: storageKey,
        isWord: storageKey !== 'next-to',
      })),
    })
    expect(handOver({ data: lesson.slice(0, 2) })).not.toHaveProperty('completionVocabulary')
    expect(handOver({ data: { cards: lesson }, type: 'simulation_card' })).not.toHaveProperty(
      'completionVocabulary',
    )
  })

  it('passes a way back on only when it is whole', () => {
    expect(handOver({ returnTo: 'StoryDramaDetail' })).not.toHaveProperty('returnTo')
    expect(handOver({ returnTo: 'CourseOverview' })).not.toHaveProperty('returnTo')
    expect(handOver({})).toMatchObject({ itemType: 'card', itemId: 'lesson', itemTitle: 'Title' })
  })

  it('registers each word of an episode once', () => {
    const data = { cards: [], lessonType: 'drama_flash_card', reviewWordMediaKeys: [' b', 'a', 'b ', ' '] }
    const { preloadedLessonData } = open({ type: 'drama_flash_card', data })
    expect(getDramaFlashCardReviewWordMediaKeys(preloadedLessonData)).toEqual(['b', 'a'])
  })
})
