import { list, row, text } from './schema'
import { storedRecord } from './storedRecord'

const NAME = 'dede-vu-storage/words'
const record = storedRecord(row({ words: list(text) }), 'words')

afterEach(() => jest.restoreAllMocks())

test.each(['{}', '{"words":["a"', 'null', '{"words":[1]}', ''])('a stored %j is dropped', (stored) => {
  localStorage.setItem(NAME, `s:${stored}`)
  expect([record.read(), localStorage.getItem(NAME)]).toEqual([null, null])
})

test('what a full device refuses is read back all the same, and stored once there is room', () => {
  record.write({ words: ['old'] })
  const full = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('QuotaExceededError')
  })
  record.write({ words: ['new'] })
  expect(record.read()).toEqual({ words: ['new'] })
  full.mockRestore()
  storedRecord(text, 'another').remove()
  expect(localStorage.getItem(NAME)).toBe('s:{"words":["new"]}')
})
