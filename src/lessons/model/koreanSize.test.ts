import { getCardTextSize } from './koreanSize'

test.each([
  ['나', 320, { size: 56, lines: 1 }],
  ['안녕하세요', 320, { size: 56, lines: 1 }],
  ['아이스크림가게', 320, { size: 49, lines: 1 }],
  ['물 주세요', 320, { size: 56, lines: 1 }],
  ['시끄럽게 해서 죄송합니다', 320, { size: 36, lines: 2 }],
  ['저는 한국에서 온 민지 친구라고 하는 사람입니다', 320, { size: 28, lines: 3 }],
  ['소녀시대콘서트입장권예매사이트', 320, { size: 22, lines: 3 }],
])('“%s” stands whole on %i points', (text, width, expected) => {
  expect(getCardTextSize(text, width, true)).toEqual(expected)
})
