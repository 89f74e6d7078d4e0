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

const UNUSED = 'body, :disabled, [aria-disabled=true], [inert], [inert] *'
const isUsable = (element: Element) => element.isConnected && !element.matches(UNUSED)

/** The card or screen at whose beginning the focus was put last. */
let beginning: HTMLElement | undefined

/** Tab and a screen reader go on from there. */
function goOnFrom(element: HTMLElement | null | undefined) {
  if (!element) return
  const focused = document.activeElement ?? document.body
  // What the learner has chosen keeps the focus, and so does a field or a dialog that has taken it.
  if (isUsable(focused) && (focused !== beginning || element.contains(focused))) return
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

/** What had the focus last, or was pressed: in Safari a click gives a button none. */
let held: HTMLElement | undefined
/** What had it on each screen when another came before that one. */
const left = new WeakMap<Node, HTMLElement>()

function noteLeft() {
  const screen = held?.closest('[inert]')
  if (screen) left.set(screen, held!)
}

function onFocusIn({ target }: FocusEvent) {
  // A sheet takes the focus before the screen's change is told.
  noteLeft()
  if (target instanceof HTMLElement) held = target
}

function onClick({ target }: MouseEvent) {
  const control = target instanceof Element && target.closest<HTMLElement>('button, a, [tabindex="0"]')
  if (control && document.activeElement?.contains(control)) held = control
}

function onFocusOut({ target }: FocusEvent) {
  // Whoever leaves a control for nothing, by a click or with a phone's keyboard, isn't led back to it. A browser says the
  // same of what is being taken away, and only then takes it.
  queueMicrotask(() => {
    if (held && held === target && document.activeElement === document.body && isUsable(held))
      held = undefined
  })
}

/**
 * What has come where the focus was taken away: the same control, drawn anew, or the beginning of something else. It is
 * no other control, or whoever presses a key twice would press that, too.
 */
function findSuccessor(changes: MutationRecord[]): HTMLElement | undefined {
  const added = new Set(changes.flatMap(({ addedNodes }) => [...addedNodes]))
  for (const { target, removedNodes, previousSibling } of changes) {
    if (!held || ![...removedNodes].some((node) => node.contains(held!))) continue
    const next = previousSibling ? previousSibling.nextSibling : target.firstChild
    if (!(next instanceof HTMLElement) || !added.has(next) || !isUsable(next)) continue
    if (next.tabIndex < 0 || next.dataset.testid === held.dataset.testid) return next
  }
  return undefined
}

/**
 * Whatever takes a control away or switches it off takes the focus, too. It goes on from what has come in the control's
 * place, and returns to one that can be pressed again. Where nothing has come, the browser goes on with what is next.
 * The router switches off the screens behind the one in front: who comes back finds it where it was, and on a new screen
 * it stands at the beginning.
 */
function followChanges(changes: MutationRecord[]) {
  noteLeft()
  const screens = changes.filter(({ attributeName }) => attributeName === 'inert')
  for (const { target } of screens) if (!(target as HTMLElement).inert) goOnFrom(left.get(target))
  if (isUsable(document.activeElement ?? document.body)) return
  if (held && isUsable(held)) return held.focus({ preventScroll: true })
  goOnFrom(findSuccessor(changes) ?? (screens.length > 0 ? document.getElementById(APP_FRAME_ID) : null))
}

export const { announce, followTo, startKeys }: ScreenReader = {
  announce(text) {
    const line = document.createElement('div')
    line.textContent = text
    liveRegion().replaceChildren(line)
    setTimeout(() => line.remove(), SAID_MS)
  },
  followTo: (view) => goOnFrom(view as unknown as HTMLElement | null),
  startKeys() {
    liveRegion()
    const page = new MutationObserver(followChanges)
    page.observe(document.body, {
      subtree: true,
      childList: true,
      attributeFilter: ['inert', 'disabled', 'aria-disabled'],
    })
    window.addEventListener('click', onClick, true)
    window.addEventListener('focusin', onFocusIn, true)
    window.addEventListener('focusout', onFocusOut, true)
    window.addEventListener('mouseup', scrollWithKeys, true)
    window.addEventListener('keydown', chooseWithSpace, true)
    return () => {
      page.disconnect()
      window.removeEventListener('click', onClick, true)
      window.removeEventListener('focusin', onFocusIn, true)
      window.removeEventListener('focusout', onFocusOut, true)
      window.removeEventListener('mouseup', scrollWithKeys, true)
      window.removeEventListener('keydown', chooseWithSpace, true)
    }
  },
}
