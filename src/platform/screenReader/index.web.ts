import { APP_FRAME_ID } from '@/platform/modal/appFrameId'
import type { ScreenReader } from './types'

const CHOICES = '[role=radio], [role=checkbox], [role=switch], [role=tab]'
const SAID_MS = 5000

let region: HTMLElement | undefined

/** Only changes of a region that is there already are read out, so it is made at the start. */
function liveRegion(): HTMLElement {
  if (region) return region
  region = document.createElement('div')
  region.setAttribute('aria-live', 'polite')
  region.dataset.testid = 'announcements'
  region.style.cssText = 'position:fixed;top:0;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)'
  return document.body.appendChild(region)
}

function chooseWithSpace(event: KeyboardEvent) {
  const { target } = event
  if (event.key !== ' ' || !(target instanceof HTMLElement) || !target.matches(CHOICES)) return
  event.preventDefault()
  if (!event.repeat) target.click()
}

const UNUSED = 'body, :disabled, [aria-disabled=true], [inert] *'

/** The card or screen at whose beginning the focus was put last. */
let beginning: HTMLElement | undefined

/** Tab and a screen reader go on from there. */
function goOnFrom(element: HTMLElement | null) {
  if (!element) return
  const focused = document.activeElement ?? document.body
  // What the learner has chosen keeps the focus, and so does a field or a dialog that has taken it.
  if (!focused.matches(UNUSED) && (focused !== beginning || element.contains(focused))) return
  // What can be pressed stays within reach of Tab, and shows its ring.
  if (element.tabIndex < 0) {
    element.tabIndex = -1
    element.style.outline = 'none'
    beginning = element
  }
  element.focus({ preventScroll: true })
}

/**
 * A click beside all controls gives the focus to what holds them. From there no key would scroll what was clicked, but a
 * dialog hears its keys only with the focus in it.
 */
function scrollWithKeys() {
  if (document.activeElement === beginning && !beginning?.closest('[role=dialog]')) beginning?.blur()
}

const goOnFromTop = () => goOnFrom(document.getElementById(APP_FRAME_ID))

/** What had the focus on each screen when another came before it. */
const left = new WeakMap<Node, HTMLElement>()

/** Safari gives a pressed button no focus: it goes to whatever holds the button, or to nothing. */
let pressed: HTMLElement | null = null

function noteLeft(element: EventTarget | null) {
  const screen = element instanceof HTMLElement && element.closest('[inert]')
  if (screen) left.set(screen, element)
}

function onClick({ target }: MouseEvent) {
  pressed = target instanceof Element ? target.closest<HTMLElement>('button, a, [tabindex="0"]') : null
}

// A sheet takes the focus before the screen's change is told.
function onFocusOut({ target }: FocusEvent) {
  if (target !== beginning) pressed = null
  noteLeft(target)
}

/**
 * The router makes the screens behind the one in front inert, and so takes the focus from them. Who comes back finds it
 * where it was, and on a new screen it stands at the beginning.
 */
function followScreens(changes: MutationRecord[]) {
  noteLeft(pressed ?? document.activeElement)
  for (const { target } of changes) if (!(target as HTMLElement).inert) goOnFrom(left.get(target) ?? null)
  goOnFromTop()
}

export const { announce, followTo, beginScreen, startKeys }: ScreenReader = {
  announce(text) {
    const line = document.createElement('div')
    line.textContent = text
    liveRegion().replaceChildren(line)
    setTimeout(() => line.remove(), SAID_MS)
  },
  followTo: (view) => goOnFrom(view as unknown as HTMLElement | null),
  beginScreen: goOnFromTop,
  startKeys() {
    liveRegion()
    const screens = new MutationObserver(followScreens)
    screens.observe(document.body, { subtree: true, attributeFilter: ['inert'] })
    window.addEventListener('click', onClick, true)
    window.addEventListener('focusout', onFocusOut, true)
    window.addEventListener('mouseup', scrollWithKeys, true)
    window.addEventListener('keydown', chooseWithSpace, true)
    return () => {
      screens.disconnect()
      window.removeEventListener('click', onClick, true)
      window.removeEventListener('focusout', onFocusOut, true)
      window.removeEventListener('mouseup', scrollWithKeys, true)
      window.removeEventListener('keydown', chooseWithSpace, true)
    }
  },
}
