import type { HomeLevelWindowRow, HomeNodeRow } from '@/home/types'
import { buildOnboardingVocaLesson, selectFirstNodeForLevel } from '../services/learningPathEntry'

const node = (id: string, sort_order: number, unit_id: string | null = null): HomeNodeRow => ({
  id,
  sort_order,
  unit_id,
  kind: 'voca',
  tone: null,
  story_drama_id: null,
  story_episode_id: null,
  set_number: null,
})
const unit = (id: string, sort_order: number) => ({ id, sort_order, title: null, tone: null })
const window = (start: number, end: number | null = null): HomeLevelWindowRow => ({
  korean_level: 'beginner',
  start,
  end,
})

const nodes = [node('c', 30, 'u3'), node('a', 10, 'u1'), node('b', 20, 'u2'), node('lost', 4, 'gone')]
const units = [unit('u1', 1), unit('u2', 2), unit('u3', 3)]

test.each([
  ['without a window the first of all', [], 'lost'],
  ['the first from the start of the window on', [window(2)], 'lost'],
  ['the first in a closed window', [window(2, 3)], 'b'],
  ['the window that comes first counts', [window(3, 3), window(1)], 'c'],
  ['none outside of it', [window(9, 9)], undefined],
])('%s', (_what, windows, expected) => {
  expect(selectFirstNodeForLevel(nodes, units, windows, 'beginner')?.id).toBe(expected)
})

test('the lesson counts as the one that the home path opens at this node', () => {
  const word = {
    node_id: 'n',
    sort_order: 1,
    word_media_key: 'k',
    media_type: 'word' as const,
    word_kor: '집',
    roman: 'jip',
    meaning_en: 'home',
  }
  const lesson = buildOnboardingVocaLesson({ id: 'voca_3', rank: 3 }, 'Voca Set 3', 'beginner', [
    word,
    { ...word, word_kor: 'TV' },
  ])
  expect(lesson).toMatchObject({
    id: 'voca_3',
    lesson_number: 3,
    subtitle: 'Set 3',
    korean_level: 'beginner',
    progress: { total_problems: 3 },
  })
})
