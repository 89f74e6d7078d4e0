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

test.each([
  ['android', '', true],
  ['ios', '', false],
  ['ios', 'https://apps.apple.com/app/id1', true],
])('an app on %s that is too old, with the store page "%s", is blocked: %s', (os, page, isBlocked) => {
  process.env.EXPO_PUBLIC_APP_STORE_URL = page
  jest.isolateModules(() => {
    jest.doMock('@/platform/device', () => ({ device: { os, appVersion: '2.1.9' } }))
    jest.doMock('@/platform/updates', () => ({ updates: { enabled: true } }))
    const versionCheck = require('./versionCheck') as typeof import('./versionCheck')
    expect(versionCheck.isForceUpdateRequired()).toBe(isBlocked)
  })
  delete process.env.EXPO_PUBLIC_APP_STORE_URL
})
