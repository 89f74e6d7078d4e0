import { type ComponentType, createElement, Profiler } from 'react'
import { DeviceEventEmitter, Dimensions, Platform, ScrollView, StyleSheet, View } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { StoryRequestModal } from '@/chat/components/StoryRequestModal'
import '@/core/i18n'
import { wait } from '@/core/wait'
import { SheetFrame } from '@/platform/sheet'
import type { SheetFrameProps } from '@/platform/sheet/types'
import { FormSheetSafeAreaView } from '@/ui/FormSheetSafeAreaView'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { drawn, render } from './harness/render'
import { find, until } from './harness/screen'
import { noteChange, placeOf, startPhone, stopPhone } from './layout/photographer'

const KEYBOARD = 300
const BAR = 34
const { height } = Dimensions.get('window')
const isIos = Platform.OS === 'ios'
const content = createElement(View, { testID: 'content' })

afterAll(stopPhone)

/** The phone's first word of a keyboard. */
async function openKeyboard() {
  await wait(100)
  const { width, height } = Dimensions.get('window')
  const endCoordinates = { screenX: 0, screenY: height - KEYBOARD, width, height: KEYBOARD }
  // RCTKeyboardObserver.mm:32, ReactRootView.java:964
  DeviceEventEmitter.emit(isIos ? 'keyboardWillShow' : 'keyboardDidShow', { duration: 0, endCoordinates })
  await wait(100)
}

/** How much is left free below the content. */
async function roomForKeyboard() {
  await find('content')
  await openKeyboard()
  let room = 0
  for (let view = (await find('content')).parent; view; view = view.parent)
    if (typeof view.type === 'string') room += StyleSheet.flatten(view.props.style)?.paddingBottom ?? 0
  return room
}

const Page = () => createElement(View, { style: { paddingBottom: useKeyboardOffset() } }, content)

test('what stands above the keyboard moves with it', async () => {
  render(createElement(Page))
  expect(await roomForKeyboard()).toBe(KEYBOARD)
})

test('a sheet makes room for what the keyboard covers of it, and for no more', async () => {
  Object.assign(initialWindowMetrics!.insets, { bottom: BAR })
  const sheet = { look: { detents: [0.74], swipeToClose: false }, onClosed() {}, onDismiss() {} }
  const safe = createElement(FormSheetSafeAreaView, null, content)
  render(createElement(SheetFrame as ComponentType<Partial<SheetFrameProps>>, sheet, safe))
  // SheetAnimationCoordinator.kt:289: Android lifts it as far as there is room above, less its own bar.
  const lift = isIos ? 0 : 0.26 * height - BAR
  expect(await roomForKeyboard()).toBeCloseTo(KEYBOARD - lift)
})

test('the last of several questions can be seen while it is answered', async () => {
  startPhone()
  const nothing = () => {}
  const form = createElement(StoryRequestModal, { visible: true, onClose: nothing, onSubmit: nothing })
  render(createElement(Profiler, { id: 'form', onRender: noteChange }, form))
  const field = await find('story-request-greeting')
  await until('its place', () => placeOf(field))
  field.props.onFocus?.()
  await openKeyboard()
  const list = drawn().findByType(ScrollView)
  const window = list.find(({ type }) => String(type) === 'RCTScrollView')
  await until('the field in view', () => {
    const top = placeOf(field)!.top - (list.instance.scrollTo.mock.lastCall?.[0].y ?? 0)
    const { top: from, height } = placeOf(window)!
    return top >= from && top + placeOf(field)!.height <= from + height
  })
})
