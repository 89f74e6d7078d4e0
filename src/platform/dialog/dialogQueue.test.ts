import { dialogQueue } from './dialogQueue'

const buttons = [
  { key: 'stay', label: 'Cancel', style: 'cancel' },
  { key: 'leave', label: 'Exit' },
] as const

test('a question that is asked twice is shown once and acted on once; another one waits its turn', () => {
  const answers: string[] = []
  for (const title of ['Exit?', 'Exit?', 'Log out?'])
    dialogQueue.add({ title, buttons }, (key) => answers.push(key))

  dialogQueue.first()?.answer('leave')
  expect(answers).toEqual(['leave', 'stay'])
  expect(dialogQueue.first()?.title).toBe('Log out?')
})
