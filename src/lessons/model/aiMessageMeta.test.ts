import type { VocaDialogueChatItem } from '@/core/records/lesson'
import { AI_MESSAGE_META } from '../data/aiMessageMeta'
import { getAiMessageMeta } from './aiMessageMeta'

test('every line is romanized syllable by syllable and keeps its last sign', () => {
  const shape = (text: string) =>
    text
      .replace('K', '케이')
      .split(' ')
      .map((word) => (word.match(/[가-힣]/g) ?? []).length + word.slice(-1).replace(/[^.?!]/, ''))
  const romanShape = (text: string) =>
    text.split(' ').map((word) => word.split('-').length + word.slice(-1).replace(/[^.?!]/, ''))
  const wrong = [...AI_MESSAGE_META].filter(
    ([line, { romanization = '', meaning = '' }]) =>
      String(shape(line)) !== String(romanShape(romanization)) || !/^[A-Z].*[.?!]$/.test(meaning),
  )
  expect(wrong).toEqual([])
  expect(AI_MESSAGE_META.size).toBe(262)
})

const card: VocaDialogueChatItem = {
  screenType: 'Voca_dialogue_chat',
  aiMessages: [],
  targetReply: '우유 주세요',
  romanization: 'u-yu ju-se-yo',
  meaning: 'Milk, please.',
  answer: '우유 주세요',
  nextHook: '여기 우유예요.',
  finalHook: '잘했어요!',
}

test.each([
  ['배고파요.', card, { romanization: 'bae-go-pa-yo.', meaning: 'I’m hungry.' }],
  [
    '배고파요.',
    { ...card, targetReply: '배고파요.' },
    { romanization: 'bae-go-pa-yo.', meaning: 'I’m hungry.' },
  ],
  ['우유 주세요', card, { romanization: 'u-yu ju-se-yo', meaning: 'Milk, please.' }],
  ['여기 우유예요.', card, {}],
  ['여기 우유예요.', { ...card, followUpTargetReply: '고마워요' }, { meaning: 'How about this one?' }],
  ['잘했어요!', card, { meaning: 'Great! You used the words.' }],
])('%s', (line, item, meta) => {
  expect(getAiMessageMeta(line, item)).toEqual(meta)
})
