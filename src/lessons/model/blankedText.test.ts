import { splitAtBlanks } from './blankedText'

const blank = null

it.each([
  ['저는 ___를 좋아해요.', [['저는'], [blank, '를'], ['좋아해요.']]],
  ['커피 ___.', [['커피'], [blank, '.']]],
  ['___ __ 주세요', [[blank], [blank], ['주세요']]],
  ['____', [[blank, blank]]],
  ['빈칸이 없어요', [['빈칸이'], ['없어요']]],
])('%s', (text, words) => {
  expect(splitAtBlanks(text)).toEqual(words)
})
