import { addPunctuation, getTypedPart } from './replyTyping'

test.each([
  ['네 좋아해요', '네 좋아해요'],
  ['네, 좋아요!', '네 좋아요'],
  ['네 - 좋아요', '네 좋아요'],
  ['“네!” 좋아요~ 🙂', '네 좋아요'],
  ['KTX 타요', null],
  ['ㅋㅋ 좋아요', null],
  ['3개 주세요', null],
  ['...', null],
])('%s is typed as %s', (reply, typed) => {
  expect(getTypedPart(reply)).toBe(typed)
})

test('signs appear with the letter after them, the last ones with the last letter', () => {
  const reply = '네, 좋아요!'
  const steps = ['', 'ㄴ', '네', '네 ', '네 ㅈ', '네 좋아요']
  expect(steps.map((typed) => addPunctuation(reply, typed, false))).toEqual([
    '',
    'ㄴ',
    '네',
    '네, ',
    '네, ㅈ',
    '네, 좋아요',
  ])
  expect(addPunctuation(reply, '네 좋아요', true)).toBe(reply)
})
