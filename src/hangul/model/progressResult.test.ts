import { summarizeAlphabetProgress } from './progressResult'

const delta = (character: string, increment: number, afterCount: number) => ({
  character,
  increment,
  afterCount,
  beforeCount: afterCount - increment,
  masteredBefore: false,
  masteredAfter: afterCount >= 10,
})

const everything = 'You mastered every letter you practiced today.'

test.each([
  ['the closest letter', [delta('ㅏ', 1, 10), delta('ㄱ', 1, 4)], 2, 'ㄱ needs 6 more reps to master.'],
  ['one more', [delta('ㅓ', 1, 7), delta('ㅗ', 1, 9)], 2, 'ㅗ needs 1 more rep to master.'],
  ['the first of equals', [delta('ㅗ', 1, 5), delta('ㅏ', 1, 5)], 2, 'ㅗ needs 5 more reps to master.'],
  ['no gain', [delta('ㅗ', 0, 9), delta('ㅏ', 1, 10)], 1, everything],
  ['nothing', [], 0, everything],
])('names %s', (_name, deltas, totalGain, subtitle) => {
  expect(summarizeAlphabetProgress(deltas)).toMatchObject({ totalGain, subtitle })
})

test('shows only sections with practised letters', () => {
  const { sections } = summarizeAlphabetProgress([delta('ㄲ', 1, 1), delta('ㅋ', 1, 1)])
  expect(sections.map(({ id, letters }) => [id, letters.length])).toEqual([
    ['aspirated-consonants', 1],
    ['tense-consonants', 1],
  ])
})
