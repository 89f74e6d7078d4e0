import type { LessonItem } from '@/core/records/lesson'
import { getAudioSource, hasAudio } from './cardAudio'

const listen = {
  screenType: 'Listen_and_correct',
  answer: 'Ga',
  options: [
    { word: 'ga', voice: 'lower' },
    { word: 'Ga', voice: 'exact' },
  ],
}

it.each<[object, string | null, boolean]>([
  [{ screenType: 'letter_pronunciation', voice: 'v' }, 'v', true],
  [{ screenType: 'letter_pronunciation', voice: '' }, null, false],
  [{ screenType: 'Word_quiz', voice: 'v' }, 'v', false],
  [listen, 'exact', true],
  [{ ...listen, answer: 'GA' }, 'lower', true],
  [{ ...listen, answer: 'da' }, null, false],
  [{ ...listen, options: [{ word: 'Ga' }], filePath: 'card' }, 'card', true],
  [{ screenType: 'Character_ordering', filePath: 'f' }, 'f', false],
  [{ screenType: 'Character_ordering', filePath: 'f', mediaUpdatedAt: 1 }, 'f', true],
])('%j plays %s, by itself: %s', (item, voiceId, auto) => {
  expect(getAudioSource(item as LessonItem).voiceId).toBe(voiceId)
  expect(hasAudio(item as LessonItem)).toBe(auto)
})
