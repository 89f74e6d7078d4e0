import type { LessonItem } from '@/core/records/lesson'
import { getAudioFileName, getAudioRequests, orderByPriority } from './audioRequests'

it.each<[number, number, number[]]>([
  [4, 3, [4, 5, 6, 7, 0, 1, 2, 3, 8, 9]],
  [0, 3, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
  [99, 3, [9, 0, 1, 2, 3, 4, 5, 6, 7, 8]],
  [-1, -5, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
])('first what card %d and the %d after it need', (priorityIndex, priorityLookahead, order) => {
  const cards = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]
  expect(orderByPriority(cards, { priorityIndex, priorityLookahead })).toEqual(order)
})

it('asks for each recording once, also those of options', () => {
  const cards = [
    { screenType: 'Word_quiz', voice: 'never' },
    { screenType: 'letter_pronunciation', voice: 'a' },
    { screenType: 'Conversation_Practice', filePath: 'b' },
    { screenType: 'Listen_and_correct', filePath: 'c', options: [{ word: '', voice: 'a' }, { word: '' }] },
  ] as LessonItem[]
  expect(getAudioRequests(cards)).toEqual([
    { voice: 'a' },
    { voice: 'b', filePath: 'b', mediaType: 'sentence' },
    { voice: 'c', filePath: 'c' },
  ])
})

it('names a changed recording anew, in letters that any disk takes', () => {
  const name = (mediaUpdatedAt?: number) => getAudioFileName({ voice: 'http://a/b?c', mediaUpdatedAt })
  expect(name()).toBe('audio_http___a_b_c__unversioned.mp3')
  expect(name(2)).not.toBe(name(1))
})
