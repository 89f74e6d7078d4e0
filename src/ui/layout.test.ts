import { settleSheet } from '@/platform/sheet/settleSheet'
import { linearGradientText } from './LinearGradient'
import { appWindowIn } from './useAppWindow'

test.each([
  [{ x: 0, y: 0 }, { x: 0, y: 1 }, '180deg'],
  [{ x: 0, y: 0 }, { x: 1, y: 0 }, '90deg'],
  [{ x: 0, y: 0 }, { x: 1, y: 1 }, '135deg'],
  [{ x: 1, y: 1 }, { x: 0, y: 0 }, '-45deg'],
  [{ x: 0, y: 0 }, undefined, '180deg'],
])('a gradient from %j to %j', (start, end, angle) => {
  expect(linearGradientText(['red', 'blue'], start, end)).toBe(`linear-gradient(${angle}, red, blue)`)
})

test('stops without a place are left to the browser', () => {
  expect(linearGradientText(['a', 'b', 'c'], undefined, undefined, [0.5, 0.333333])).toBe(
    'linear-gradient(180deg, a 50%, b 33.33%, c)',
  )
})

test.each([
  ['a phone', 393, 852, { width: 393, height: 852, framed: false }],
  ['a laptop', 1280, 720, { width: 412, height: 672, framed: true }],
  ['a large screen', 2560, 1440, { width: 412, height: 892, framed: true }],
  ['a low window', 1200, 500, { width: 412, height: 500, framed: true }],
])('the app in %s', (_name, width, height, expected) => {
  expect(appWindowIn(width, height)).toEqual(expected)
})

const sheet = { heights: [400, 700], detent: 0, distance: 0, speed: 0, swipeToClose: true }

test.each([
  ['a touch leaves it where it is', {}, 0],
  ['a pull upwards opens it', { distance: -200 }, 1],
  ['a pull down from the upper place lowers it', { detent: 1, distance: 250 }, 0],
  ['a long pull down closes it', { distance: 250 }, 'close'],
  ['a flick down closes it', { distance: 30, speed: 1.5 }, 'close'],
  ['a sheet that asks for an answer stays', { distance: 390, swipeToClose: false }, 0],
  ['a sheet as high as its content closes too', { heights: [], distance: 120 }, 'close'],
  ['and comes back after a short pull', { heights: [], distance: 40 }, 0],
] as const)('%s', (_name, release, place) => {
  expect(settleSheet({ ...sheet, ...release })).toBe(place)
})
