import { createRun } from './createRun'
import { LoggerService } from './loggerService'
import type { Step } from './step'

type Event = { type: 'add' | 'double'; by: number }
type Command = { type: 'say' | 'again' | 'break' | 'breakLater'; text: string }

const say = (text: string): Command => ({ type: 'say', text })
const rule = (sum: number, { type, by }: Event): Step<number, Command> => {
  const state = type === 'add' ? sum + by : sum * by
  return { state, commands: by === 0 ? [] : [{ type: 'again', text: '' }, say(`${type} ${by}`)] }
}

function start() {
  const told: string[] = []
  const run = createRun<number, Event, Command>(
    { state: 1, commands: [{ type: 'break', text: '' }, { type: 'breakLater', text: '' }, say('first')] },
    {
      category: 'counter',
      rule,
      onStep: (state, before) => told.push(`${before} → ${state}`),
      carryOut(command, state) {
        if (command.type === 'say') told.push(`${command.text}: ${state}`)
        if (command.type === 'again' && state < 10) run.send({ type: 'double', by: 2 })
        if (command.type === 'break') throw new Error('at once')
        if (command.type === 'breakLater') return Promise.reject(new Error('later'))
      },
    },
  )
  run.subscribe(() => told.push(`drawn ${run.getState()}`))
  return { run, told }
}

test('what happens while commands are carried out waits for its turn, and what fails stops nothing', async () => {
  const log = jest.spyOn(LoggerService, 'error').mockReturnValue()
  const { run, told } = start()
  run.send({ type: 'add', by: 4 })
  expect(told).toEqual([])
  run.open()
  expect(told).toEqual(['first: 1', '1 → 5', 'add 4: 5', '5 → 10', 'double 2: 10', 'drawn 10'])
  await Promise.resolve()
  expect(log.mock.calls.map(([category, , error]) => [category, String(error)])).toEqual([
    ['counter', 'Error: at once'],
    ['counter', 'Error: later'],
  ])
})

test('a closed run hears nothing; opened again, it goes on where it stood', () => {
  jest.spyOn(LoggerService, 'error').mockReturnValue()
  const { run, told } = start()
  run.open()
  expect([run.close(), run.close()]).toEqual([true, false])
  run.send({ type: 'add', by: 4 })
  run.open()
  run.send({ type: 'add', by: 20 })
  expect(told).toEqual(['first: 1', '1 → 21', 'add 20: 21', 'drawn 21'])
})
