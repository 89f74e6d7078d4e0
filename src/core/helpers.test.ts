import { getDifficultyInfo } from './difficultyInfo'
import { dateInTimeZone } from './localDate'
import { romanizePerCharacter } from './romanizePerCharacter'

/** The learner's day decides the streak: midnight, daylight saving, and both sides of the date line. */
test.each([
  ['2026-03-05T14:59:59Z', 'Asia/Seoul', '2026-03-05'],
  ['2026-03-05T15:00:00Z', 'Asia/Seoul', '2026-03-06'],
  ['2026-03-08T07:59:00Z', 'America/Los_Angeles', '2026-03-07'],
  ['2026-03-08T08:00:00Z', 'America/Los_Angeles', '2026-03-08'],
  // The clock went forward in the night before: midnight is an hour earlier.
  ['2026-03-09T06:59:00Z', 'America/Los_Angeles', '2026-03-08'],
  ['2026-03-09T07:00:00Z', 'America/Los_Angeles', '2026-03-09'],
  ['2026-10-25T22:59:00Z', 'Europe/Berlin', '2026-10-25'],
  ['2026-10-25T23:00:00Z', 'Europe/Berlin', '2026-10-26'],
  ['2026-01-01T10:30:00Z', 'Pacific/Kiritimati', '2026-01-02'],
  ['2026-01-01T10:30:00Z', 'Pacific/Pago_Pago', '2025-12-31'],
  ['2026-01-01T10:30:00Z', '', '2026-01-01'],
  ['2026-01-01T23:30:00Z', 'Nowhere/Land', '2026-01-01'],
])('%s in "%s" is the %s', (instant, timeZone, expected) => {
  expect(dateInTimeZone(timeZone, new Date(instant))).toBe(expected)
})

test('syllables are romanized one by one, anything else stays', () => {
  expect(romanizePerCharacter('한국어 닭없ㄱa')).toEqual(['han', 'guk', 'eo', ' ', 'dal', 'eop', 'ㄱ', 'a'])
})

test('only offered levels have a label', () => {
  expect(getDifficultyInfo('elementary')?.labelKey).toBe('common:level.names.elementary')
  expect([getDifficultyInfo('advanced'), getDifficultyInfo('toString'), getDifficultyInfo()]).toEqual([
    null,
    null,
    null,
  ])
})
