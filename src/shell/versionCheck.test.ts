import { device } from '@/platform/device'
import { compareVersions, isForceUpdateRequired } from './versionCheck'

test.each([
  ['2.1.9', '2.2.0', -1],
  ['2.2', '2.2.0', 0],
  ['2.2.0-beta', '2.2.0', 0],
  ['2.10.0', '2.2.0', 1],
  ['1.0.0', '2.2.0', -1],
] as const)('%s compared with %s', (a, b, order) => {
  expect(compareVersions(a, b)).toBe(order)
})

test('a build without updates over the air is never blocked', () => {
  device.appVersion = '2.1.9'
  expect(isForceUpdateRequired()).toBe(false)
  expect(isForceUpdateRequired('2.2.0', true)).toBe(true)
})
