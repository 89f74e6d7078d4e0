import {
  pickedWords,
  romanizationOfWords,
  startExercise,
  startWriting,
  stepExercise,
  type WordExerciseEvent,
} from './wordExercise'

const pick = (...chips: number[]) => chips.map((chip): WordExerciseEvent => ({ type: 'toggle', chip }))
const [check, tick, pause] = [{ type: 'check' }, { type: 'tick' }, { type: 'togglePause' }] as const
const wrong = [...pick(0, 1, 2), check]

test.each<[string, WordExerciseEvent[], string, string]>([
  ['equal words may change places', [...pick(2, 1, 0), check], 'right', '네 네 좋아요'],
  ['half a sentence is not judged', [...pick(1), check], 'open', '네'],
  ['a wrong order stands for three seconds', [...wrong, tick, tick], 'wrong', '좋아요 네 네'],
  [
    'then the answer is filled in, and stays',
    [...wrong, tick, tick, tick, ...pick(0)],
    'revealed',
    '네 네 좋아요',
  ],
  ['a pause holds it', [...wrong, tick, pause, tick, tick, tick], 'wrong', '좋아요 네 네'],
  [
    'mending it ends the countdown',
    [...wrong, tick, tick, ...pick(0, 0), tick, check],
    'right',
    '네 네 좋아요',
  ],
])('%s', (_name, events, verdict, sentence) => {
  const end = events.reduce(stepExercise, startExercise(['좋아요', '네', '네'], ['네', '네', '좋아요']))
  expect([end.verdict, pickedWords(end).join(' ')]).toEqual([verdict, sentence])
})

test('the chips never give the order away', () => {
  for (const seed of 'abcdefghij')
    expect(startWriting('커피 주세요.', seed).chips).toEqual(['주세요.', '커피'])
})

test('each word brings its romanization, unless the line has it in other pieces', () => {
  const ko = '커피 주세요.'
  expect(romanizationOfWords({ ko, romanization: 'keo-pi ju-se-yo.' })).toEqual({
    커피: 'keo-pi',
    '주세요.': 'ju-se-yo.',
  })
  expect([romanizationOfWords({ ko, romanization: 'keo-piju-se-yo.' }), romanizationOfWords({ ko })]).toEqual(
    [{}, {}],
  )
})
