import { summarizeAlphabetProgress } from './progressResult'

const delta = (character: string, increment: number, afterCount: number) => ({
  character,
  increment,
  afterCount,
  beforeCount: afterCount - increment,
  masteredBefore: false,
  masteredAfter: afterCount >= 10,
})

test.each([
  ['the closest letter', [delta('ㅏ', 1, 10), delta('ㄱ', 1, 4)], 2, { letter: 'ㄱ', count: 6 }],
  ['one more', [delta('ㅓ', 1, 7), delta('ㅗ', 1, 9)], 2, { letter: 'ㅗ', count: 1 }],
  ['the first of equals', [delta('ㅗ', 1, 5), delta('ㅏ', 1, 5)], 2, { letter: 'ㅗ', count: 5 }],
  ['no gain', [delta('ㅗ', 0, 9), delta('ㅏ', 1, 10)], 1, null],
  ['nothing', [], 0, null],
])('names %s', (_name, deltas, totalGain, closest) => {
  expect(summarizeAlphabetProgress(deltas)).toMatchObject({ totalGain, closest })
})

test('shows only sections with practised letters', () => {
  const { sections } = summarizeAlphabetProgress([delta('ㄲ', 1, 1), delta('ㅋ', 1, 1)])
  expect(sections.map(({ id, letters }) => [id, letters.length])).toEqual([
    ['aspirated-consonants', 1],
    ['tense-consonants', 1],
  ])
})
