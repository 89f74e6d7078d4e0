import { createElement } from 'react'
import { Linking } from 'react-native'
import { wait } from '@/core/wait'
import { render } from './harness/render'
import { find, tap, until } from './harness/screen'
import { leaveApp, returnToApp } from './native/lifecycle'
import { chooseLanguages } from './native/locale'
import { restarts, updateServer } from './native/updates'

const STORES = {
  android: 'https://play.google.com/store/apps/details?id=com.dedevu.mobile',
  ios: 'https://apps.apple.com/app/id1234567890',
}
const system = process.env.EXPO_OS as keyof typeof STORES

/** What follows is read when the app loads. */
process.env.EXPO_PUBLIC_APP_STORE_URL = STORES.ios
Object.assign(updateServer, { isEnabled: true, hasNewer: true })
const { launch } = require('./harness/app') as typeof import('./harness/app')
require('@/core/i18n')
const { device } = require('@/platform/device') as typeof import('@/platform/device')
const { isForceUpdateRequired } = require('@/shell/versionCheck') as typeof import('@/shell/versionCheck')
const { ForceUpdateScreen } =
  require('@/shell/ForceUpdateScreen') as typeof import('@/shell/ForceUpdateScreen')

test('an app that is too old leads to the store of its phone', async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue()
  const { appVersion } = device
  expect(isForceUpdateRequired()).toBe(false)
  device.appVersion = '2.1.9'
  expect(isForceUpdateRequired()).toBe(true)
  const { unmount } = render(createElement(ForceUpdateScreen))
  await tap('btn-go-to-store')
  await until('the store', () => openUrl.mock.calls.length > 0)
  expect(openUrl).toHaveBeenCalledWith(STORES[system])
  unmount()
  device.appVersion = appVersion
})

test('a newer script is fetched behind a toast and started once, and so is the app in a new language', async () => {
  launch()
  await find('update-toast')
  await until('the new script', () => restarts.count === 1)
  if (system === 'ios') return

  leaveApp()
  chooseLanguages('ko-KR', 'de-DE')
  // What watches the language is loaded after the first screen, and hears of the next return.
  await until('the start in German', () => {
    if (restarts.count < 2) returnToApp()
    return restarts.count === 2
  })
  leaveApp()
  chooseLanguages('en-GB')
  returnToApp()
  await wait(500)
  expect(restarts.count).toBe(2)
})
