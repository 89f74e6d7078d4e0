import { DeviceEventEmitter, Platform, StyleSheet } from 'react-native'
import type { ReactTestInstance } from 'react-test-renderer'
import { wait } from '@/core/wait'
import { inspect } from './faults'
import { drawAtOnce, drawn } from './render'

export type View = ReactTestInstance
/** A test id, or a way to find the view. */
export type Target = string | RegExp | (() => View | undefined)

const PATIENCE_MS = 30_000
const LOOK_MS = 40

let views: View[] = []

/** Takes in what is drawn now, and checks it. */
export function look() {
  try {
    views = drawn().findAll(({ type }) => typeof type === 'string')
  } catch {
    views = []
  }
  for (const view of views) inspect(view)
}

const matches = (pattern: string | RegExp, text: unknown) =>
  typeof text === 'string' && (typeof pattern === 'string' ? text === pattern : pattern.test(text))

const nativeChildren = (view: View): View[] =>
  view.children.flatMap((child) =>
    typeof child === 'string' ? [] : typeof child.type === 'string' ? [child] : nativeChildren(child),
  )
const isModal = ({ props }: View) => props['aria-modal'] ?? props.accessibilityViewIsModal

/** From a screen reader, with all that the view holds. */
function isHidden(view: View) {
  const { props, type, parent } = view
  if (props['aria-hidden'] || props.accessibilityElementsHidden) return true
  if (props.importantForAccessibility === 'no-hide-descendants') return true
  if (StyleSheet.flatten(props.style)?.display === 'none') return true
  if (typeof type !== 'string') return false
  let above = parent
  while (above && typeof above.type !== 'string') above = above.parent
  return Boolean(above && nativeChildren(above).some((other) => other !== view && isModal(other)))
}

function isShown(view: View) {
  for (let at: View | null = view; at; at = at.parent) {
    const { props } = at
    // A screen or a tab that lies under another.
    if (/^RNSScreen$/.test(String(at.type)) && props['aria-hidden']) return false
    if (props.activityState === 0 || isHidden(at)) return false
  }
  return true
}

export const shown = (test: (props: View['props'], view: View) => unknown) =>
  views.filter((view) => test(view.props, view) && isShown(view))

export const all = (testId: string | RegExp) => shown(({ testID }) => matches(testId, testID))
export const labelOf = ({ props }: View): string => props['aria-label'] ?? props.accessibilityLabel ?? ''
export const roleOf = ({ props }: View): string => props.role ?? props.accessibilityRole ?? ''

export const textOf = (node: View | string): string =>
  typeof node === 'string' ? node : node.children.map(textOf).join('')

const textViews = () => shown((_, { type }) => String(type) === 'Text')
export const saying = (words: RegExp) => () => textViews().find((view) => words.test(textOf(view)))
const texts = () => textViews().map(textOf).filter(Boolean)

export const byLabel = (testId: string | RegExp, label: string) => () =>
  all(testId).find((view) => labelOf(view) === label)

export const seen = (target: Target): View | undefined =>
  typeof target === 'function' ? target() : all(target)[0]

/** Looks again and again until `check` gives something. A film needs more `patience` than a screen. */
export async function until<T>(
  what: string,
  check: () => T | Promise<T>,
  { patience = 1 } = {},
): Promise<NonNullable<T>> {
  // Counted, not timed: a busy machine gets more time.
  for (let waited = 0; waited < PATIENCE_MS * patience; waited += LOOK_MS) {
    look()
    const found = await check()
    if (found) return found
    await wait(LOOK_MS)
  }
  look()
  const ids = [...new Set(all(/./).map(({ props }) => props.testID))]
  throw new Error(`Waited in vain for ${what}.\nTest ids: ${ids.join(' ')}\nTexts: ${texts().join(' | ')}`)
}

export const find = (target: Target) => until(String(target), () => seen(target))

function lineage(view: View): View[] {
  const above = view.parent ? lineage(view.parent) : []
  return typeof view.type === 'string' ? [view, ...above] : above
}

const touchesOf = ({ props }: View) => props.pointerEvents ?? StyleSheet.flatten(props.style)?.pointerEvents

const fills = (view: View) => {
  const { position, top, left, right, bottom } = StyleSheet.flatten(view.props.style) ?? {}
  const isWhole = [top, left, right, bottom].every((distance) => distance === 0)
  return position === 'absolute' && isWhole && !/none/.test(touchesOf(view) ?? '') && !isHidden(view)
}

/** By what was drawn later over the same place, as the sign of waiting is. */
export const isCovered = (view: View): boolean =>
  lineage(view).some((at, place, path) => {
    const beside = path[place + 1] ? nativeChildren(path[place + 1]!) : []
    return beside.slice(beside.indexOf(at) + 1).some(fills)
  })

/** A finger on a view that takes no touches hits what holds it. */
function hitBy(path: View[]): View[] {
  for (let place = path.length - 1; place >= 0; place -= 1) {
    const touches = touchesOf(path[place]!)
    if (touches === 'none') return path.slice(place + 1)
    if (touches === 'box-only') return path.slice(place)
  }
  return path
}

/**
 * A finger goes down on a view and up again, as the phone's responder system tells it. False when nothing took
 * it. Nobody is asked to capture it, so the shield against double taps stays down.
 */
export function touch(view: View | undefined): boolean {
  const path = view ? hitBy(lineage(view)) : []
  const place = { pageX: 1, pageY: 1, locationX: 1, locationY: 1, timestamp: Date.now() }
  const event = {
    nativeEvent: { ...place, touches: [], changedTouches: [] },
    currentTarget: { measure() {} },
    persist() {},
    stopPropagation() {},
    preventDefault() {},
  }
  const key = path.find(({ props }) => props.onTouchStart && props.testID)
  if (key && key === view) {
    key.props.onTouchStart(event)
    key.props.onTouchEnd?.(event)
    return true
  }
  const button = path.find(({ props }) => props.onPress || props.onClick)?.props
  if (button?.onPress) button.onPress(event)
  else if (button?.onStartShouldSetResponder(event)) {
    button.onResponderGrant(event)
    button.onResponderRelease(event)
  } else return false
  return true
}

/** A screen reader's double tap. A phone taps for it where the view doesn't answer by itself. */
export function doubleTap(view: View): void {
  const { accessibilityActions, onAccessibilityAction, onAccessibilityTap } = view.props
  const answer = Platform.OS === 'ios' ? onAccessibilityTap : accessibilityActions && onAccessibilityAction
  if (answer) answer()
  else touch(view)
}

/** As `touch`, but what keeps the second tap of a double tap from acting is asked first. */
export function press(view: View): boolean {
  const shield = lineage(view).findLast(({ props }) => props.onTouchEndCapture)!.props
  if (shield.onStartShouldSetResponderCapture()) return false
  return drawAtOnce(() => {
    const isTaken = touch(view)
    shield.onTouchEndCapture()
    return isTaken
  })
}

/** Sends the uppermost sheet or dialog away, as the system's back does. */
export function closeModal() {
  look()
  shown((_, { type }) => String(type) === 'Modal')
    .at(-1)
    ?.props.onRequestClose?.()
}

/**
 * The finger that leads back. An iPhone asks the uppermost screen whether it may, Android leaves it to the app. False
 * when it may not.
 */
export function swipeBack(): boolean {
  look()
  const screen = shown(({ onDismissed }) => onDismissed).at(-1)!.props
  if (Platform.OS === 'android') DeviceEventEmitter.emit('hardwareBackPress')
  else if (screen.gestureEnabled === false) return false
  else screen.onDismissed({ nativeEvent: { dismissCount: 1 } })
  return true
}

/** Waits until the view is there and takes a touch. */
export async function tap(target: Target) {
  await until(`a tap on ${target}`, () => touch(seen(target)))
  await wait(LOOK_MS)
}

/** Touches the first of `ways` that can be touched, again and again, until `goal` is there. */
export const tapUntil = (goal: Target, ways: Target[]) =>
  until(String(goal), () => seen(goal) ?? void ways.some((way) => touch(seen(way))))
