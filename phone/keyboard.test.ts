import { type ComponentType, createElement, Profiler } from 'react'
import { DeviceEventEmitter, Dimensions, Platform, ScrollView, StyleSheet, View } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { StoryRequestModal } from '@/chat/components/StoryRequestModal'
import '@/core/i18n'
import { SheetFrame } from '@/platform/sheet'
import type { SheetFrameProps } from '@/platform/sheet/types'
import { FormSheetSafeAreaView } from '@/ui/FormSheetSafeAreaView'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { cleanup, drawn, render } from './harness/render'
import { find, seen, until } from './harness/screen'
import { noteChange, placeOf, startPhone, stopPhone } from './layout/photographer'

const KEYBOARD = 300
const BAR = 34
const { height } = Dimensions.get('window')
const isIos = Platform.OS === 'ios'
const content = createElement(View, { testID: 'content' })

afterEach(cleanup)
afterAll(stopPhone)

/** A field that takes the focus by itself brings it up as soon as it is drawn. */
function openKeyboard() {
  const { width, height } = Dimensions.get('window')
  const endCoordinates = { screenX: 0, screenY: height - KEYBOARD, width, height: KEYBOARD }
  // RCTKeyboardObserver.mm:32, ReactRootView.java:964
  DeviceEventEmitter.emit(isIos ? 'keyboardWillShow' : 'keyboardDidShow', { duration: 0, endCoordinates })
}

/** So much is left free below the content. */
async function hasRoom(wanted: number) {
  await find('content')
  openKeyboard()
  await until(`a room of ${wanted}`, () => {
    let room = 0
    for (let view = seen('content')?.parent; view; view = view.parent)
      if (typeof view.type === 'string') room += StyleSheet.flatten(view.props.style)?.paddingBottom ?? 0
    return Math.abs(room - wanted) < 0.01
  })
}

const Page = () => createElement(View, { style: { paddingBottom: useKeyboardOffset() } }, content)

test('what stands above the keyboard moves with it', async () => {
  render(createElement(Page))
  await hasRoom(KEYBOARD)
})

test('a sheet makes room for what the keyboard covers of it, and for no more', async () => {
  Object.assign(initialWindowMetrics!.insets, { bottom: BAR })
  const sheet = { look: { detents: [0.74], swipeToClose: false }, onClosed() {}, onDismiss() {} }
  const safe = createElement(FormSheetSafeAreaView, null, content)
  render(createElement(SheetFrame as ComponentType<Partial<SheetFrameProps>>, sheet, safe))
  // SheetAnimationCoordinator.kt:289: Android lifts it as far as there is room above, less its own bar.
  const lift = isIos ? 0 : 0.26 * height - BAR
  await hasRoom(KEYBOARD - lift)
})

test('the last of several questions can be seen while it is answered', async () => {
  startPhone()
  const nothing = () => {}
  const form = createElement(StoryRequestModal, { visible: true, onClose: nothing, onSubmit: nothing })
  render(createElement(Profiler, { id: 'form', onRender: noteChange }, form))
  const field = await find('story-request-greeting')
  await until('its place', () => placeOf(field))
  field.props.onFocus?.()
  openKeyboard()
  const list = drawn().findByType(ScrollView)
  const window = list.find(({ type }) => String(type) === 'RCTScrollView')
  await until('the field in view', () => {
    const top = placeOf(field)!.top - (list.instance.scrollTo.mock.lastCall?.[0].y ?? 0)
    const { top: from, height } = placeOf(window)!
    return top >= from && top + placeOf(field)!.height <= from + height
  })
})
