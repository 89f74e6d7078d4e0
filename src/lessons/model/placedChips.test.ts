import { shuffleBank } from './placedChips'

test.each([
  [['커피', '하나', '주세요', '우유'], 3],
  [['네', '네', '좋아요'], 3],
  [['가요', '가요'], 2],
])('%j: the first %i never lie in their right order', (texts, answerLength) => {
  // The shuffle leaves everything where it was.
  jest.spyOn(Math, 'random').mockReturnValue(0.999)
  const bank = shuffleBank(texts, answerLength)
  const answer = texts.slice(0, answerLength)
  const shown = bank.filter((place) => place < answerLength).map((place) => texts[place])
  expect(bank.sort()).toEqual([...texts.keys()])
  if (new Set(answer).size > 1) expect(shown).not.toEqual(answer)
})
