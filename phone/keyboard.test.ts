import { type ComponentType, createElement } from 'react'
import { DeviceEventEmitter, Dimensions, Platform, StyleSheet, View } from 'react-native'
import { wait } from '@/core/wait'
import { SheetFrame } from '@/platform/sheet'
import type { SheetFrameProps } from '@/platform/sheet/types'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { render } from './harness/render'
import { find } from './harness/screen'

const KEYBOARD = 300
const { width, height } = Dimensions.get('window')
const isIos = Platform.OS === 'ios'
const content = createElement(View, { testID: 'content' })

/** How much is left free below the content after the phone's first word of a keyboard. */
async function roomForKeyboard() {
  await find('content')
  await wait(100)
  const endCoordinates = { screenX: 0, screenY: height - KEYBOARD, width, height: KEYBOARD }
  // RCTKeyboardObserver.mm:32, ReactRootView.java:964
  DeviceEventEmitter.emit(isIos ? 'keyboardWillShow' : 'keyboardDidShow', { duration: 0, endCoordinates })
  await wait(100)
  let holder = (await find('content')).parent
  while (typeof holder?.type !== 'string') holder = holder!.parent
  return StyleSheet.flatten(holder.props.style).paddingBottom
}

const Page = () => createElement(View, { style: { paddingBottom: useKeyboardOffset() } }, content)

test('what stands above the keyboard moves with it', async () => {
  render(createElement(Page))
  expect(await roomForKeyboard()).toBe(KEYBOARD)
})

test('a sheet makes room for what the keyboard covers of it', async () => {
  const sheet = { look: { detents: [0.74], swipeToClose: false }, onClosed() {}, onDismiss() {} }
  render(createElement(SheetFrame as ComponentType<Partial<SheetFrameProps>>, sheet, content))
  // SheetAnimationCoordinator.kt:248: Android lifts it as far as there is room above.
  expect(await roomForKeyboard()).toBeCloseTo(isIos ? KEYBOARD : KEYBOARD - 0.26 * height)
})
