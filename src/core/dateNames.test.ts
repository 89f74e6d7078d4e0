import { getMonthName, getWeekdayNames } from './dateNames'
import { i18n } from './i18n'
import { landIn, travelBack, travelTo } from './testTimeZone'

afterEach(travelBack)
afterEach(() => i18n.changeLanguage('en'))

it.each([
  ['en', 'S M T W T F S', 'Su Mo Tu We Th Fr Sa', 'January 2026'],
  ['de', 'S M D M D F S', 'So Mo Di Mi Do Fr Sa', 'Januar 2026'],
  ['fr', 'D L M M J V S', 'di lu ma me je ve sa', 'janvier 2026'],
  ['ja', '日 月 火 水 木 金 土', '日 月 火 水 木 金 土', '2026年1月'],
])('names days and months in %s', async (language, letters, pairs, month) => {
  await i18n.changeLanguage(language)
  expect(getWeekdayNames(1).join(' ')).toBe(letters)
  expect(getWeekdayNames(2).join(' ')).toBe(pairs)
  expect(getMonthName(2026, 1)).toBe(month)
})

it.each([
  ['in a browser', travelTo],
  ['on a phone', landIn],
])('names the same days and months %s after a flight west', (_, land) => {
  land('Pacific/Honolulu')
  expect(getWeekdayNames(1).join(' ')).toBe('S M T W T F S')
  expect(getMonthName(2026, 1)).toBe('January 2026')
})
