import { shownText, silence, stepTutorSpeech, type TutorSpeech, whatFollows } from './tutorSpeech'

const messages = ['Hi!', 'Who are you?']
const at = (index: number, shown: number): TutorSpeech => ({ index, shown })

test('bubble after bubble types itself, waits and leads on', () => {
  const waits: number[] = []
  let speech: TutorSpeech | 'done' = silence
  while (speech !== 'done') {
    const { event, afterMs } = whatFollows(speech, messages)
    waits.push(afterMs)
    speech = stepTutorSpeech(speech, messages, event)
  }
  expect(waits).toEqual([...Array(3).fill(35), 500, ...Array(12).fill(35), 5000])
})

test.each([
  ['completes the bubble that is being typed', at(0, 1), at(0, 3)],
  ['goes on to the next bubble', at(0, 3), at(1, 0)],
  ['leads on after the last bubble', at(1, 12), 'done'],
])('a tap %s', (_what, before, after) => {
  expect(stepTutorSpeech(before, messages, 'tap')).toEqual(after)
})

test('half a character is never shown', () => {
  expect(shownText('A😀', 2)).toBe('A')
})
