import { File, Paths } from 'expo-file-system'
import { createElement } from 'react'
import { render } from './harness/render'
import '@/core/i18n'
import { CallScheduleSheet } from '@/calls/components/CallScheduleSheet'
import { notifications } from '@/platform/notifications'
import { find, seen, tap, until } from './harness/screen'
import * as library from './native/keyValueStore'
import { delivered, planned } from './native/notifications'
import { updateServer } from './native/updates'

/** The app's stores after its next start. */
function storesAfterAStart(replaced: Partial<typeof library> = {}) {
  library.endProcess()
  let platform!: typeof import('@/platform/keyValueStore')
  jest.isolateModules(() => {
    jest.doMock('react-native-mmkv', () => ({ ...library, ...replaced }))
    jest.doMock('@/platform/updates', () => ({
      updates: { isUpdate: updateServer.isEnabled && !updateServer.isEmbeddedLaunch },
    }))
    platform = require('@/platform/keyValueStore')
  })
  return platform
}

describe('a session of a release that did not encrypt it', () => {
  const openSession = (replaced?: Partial<typeof library>) =>
    storesAfterAStart(replaced).openStore('session', { encrypted: true, wasPlain: true })
  const encryptInPart =
    (encrypts: boolean): typeof library.createMMKV =>
    (options) => ({
      ...library.createMMKV(options),
      encrypt(...key) {
        if (encrypts) library.createMMKV(options).encrypt(...key)
        throw new Error('the phone is switched off')
      },
    })

  beforeEach(() => {
    library.removeFiles()
    const plain = storesAfterAStart().openStore('session')
    plain.set('token', 'secret')
    plain.set('moved', true)
  })

  test('is encrypted with all it holds', () => {
    for (const _start of [1, 2]) {
      const store = openSession()
      expect([store.getString('token'), store.getBoolean('moved')]).toEqual(['secret', true])
      expect(library.keyOfFile('session')).not.toBe('')
    }
    openSession().remove('token')
    expect(openSession().getString('token')).toBeUndefined()
  })

  test.each([
    ['before', false],
    ['after', true],
  ])('outlasts a phone that goes out just %s the file was encrypted', (_, encrypts) => {
    expect(() => openSession({ createMMKV: encryptInPart(encrypts) })).toThrow('switched off')
    expect(openSession().getString('token')).toBe('secret')
    expect(library.keyOfFile('session')).not.toBe('')
  })
})

test('an update that was built with another key ends before it touches a store', () => {
  const start = (key: string, isEmbeddedLaunch: boolean) => {
    process.env.EXPO_PUBLIC_STORE_ENCRYPTION_KEY = key
    Object.assign(updateServer, { isEnabled: true, isEmbeddedLaunch })
    return storesAfterAStart().openStore('words', { encrypted: true })
  }
  const [key, other] = ['the key of the app itself', 'the key of somebody else']
  start(key, true).set('known', 'all')
  expect(() => start(other, false).set('known', 'none')).toThrow(/another .*KEY/)
  expect(start(key, false).getString('known')).toBe('all')
  delete process.env.EXPO_PUBLIC_STORE_ENCRYPTION_KEY
})

describe('notifications', () => {
  const content = { title: 'Vezid', body: 'is calling', data: {}, priority: 'max' } as const
  const inAnHour = { type: 'interval', seconds: 3600 } as const

  test('iPhones show the character, each time', async () => {
    const file = new File(Paths.cache, 'vezid.png')
    await file.write(Buffer.from('\x89PNG…', 'latin1'))
    const picture = { identifier: 'character_avatar_do_min', url: file.uri }
    for (const id of ['first', 'second']) await notifications.schedule(id, { ...content, picture }, inAnHour)
    const pictures = [...planned.values()].map(({ content }) => content.attachments?.length)
    expect(pictures).toEqual(process.env.EXPO_OS === 'ios' ? [1, 1] : [undefined, undefined])
    expect(file.exists).toBe(true)

    file.delete()
    await notifications.schedule('without', { ...content, picture }, inAnHour)
    expect(await notifications.list()).toContain('without')
  })

  test('what has come due is told and off the list', async () => {
    const told = jest.fn()
    notifications.onReceived(told)
    await notifications.cancelAll()
    await notifications.schedule('soon', content, { type: 'interval', seconds: 0.1 })
    expect(await notifications.list()).toEqual(['soon'])
    await new Promise((resolve) => setTimeout(resolve, 300))
    expect(await notifications.list()).toEqual([])
    expect(told).toHaveBeenCalledWith(expect.objectContaining({ id: 'soon', title: 'Vezid' }))
    expect(delivered).toHaveLength(1)
  })

  test('who books a call on Android is led to the setting that lets it ring on the minute', async () => {
    const nothing = () => {}
    const { unmount } = render(
      createElement(CallScheduleSheet, {
        visible: true,
        chatName: 'Vezid',
        characterKey: 'do_min',
        selections: [{ weekday: 1, timeText: '20:00' }],
        isSubmitting: false,
        lacksDay: false,
        onToggleDay: nothing,
        onChangeTime: nothing,
        onClose: nothing,
        onSubmit: nothing,
      }),
    )
    await find('chat-call-schedule-time-input-1')
    if (process.env.EXPO_OS === 'android') {
      await tap('chat-call-schedule-exact-times')
      await until('the end of the note', () => !seen('chat-call-schedule-exact-times'))
    } else expect(seen('chat-call-schedule-exact-times')).toBeUndefined()
    unmount()
  })
})
