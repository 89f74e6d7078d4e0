import { type ReactNode, useEffect } from 'react'
// Its players need the first press, long before a screen with sound is loaded.
import '@/platform/pressedMedia'
import { AFTER_TOUCH_MS, SHIELD_MS } from './types'

let touchedAt = Number.NEGATIVE_INFINITY
let shield: HTMLElement | undefined
let timer: ReturnType<typeof setTimeout> | undefined
let holders = 0

function createShield(): HTMLElement {
  const element = document.createElement('div')
  element.dataset.testid = 'touch-shield'
  element.style.cssText = 'position:fixed;inset:0;z-index:2147483647'
  // The focus stays where the new screen has put it.
  element.addEventListener('mousedown', (event) => event.preventDefault())
  return element
}

function raise(): void {
  shield ??= createShield()
  document.body.append(shield)
  clearTimeout(timer)
  timer = setTimeout(() => holders === 0 && shield?.remove(), SHIELD_MS)
}

/** The second tap of a double tap must not act on what the first has brought. */
export function raiseTouchShield(): void {
  if (performance.now() - touchedAt < AFTER_TOUCH_MS) raise()
}

/** Keeps it up for as long as what a tap has set off takes. Returns the way to let it go. */
export function holdTouchShield(): () => void {
  if (performance.now() - touchedAt >= AFTER_TOUCH_MS) return () => {}
  holders += 1
  raise()
  return () => {
    holders -= 1
    raise()
  }
}

/** How near the two taps of a double tap are to each other. */
const SPOT_SIZE = 20

/** Where and when the finger was last lifted, by the clock of the touches: a busy page hears of them late. */
const last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY }
let touched: Element | null = null

const getControl = (target: EventTarget | null) =>
  target instanceof Element ? target.closest('button, a, input, textarea, [tabindex]') : null

/** Fast fingers go from one key to the next, and may hit both near their border. */
const isNeighbour = () => getControl(document.elementFromPoint(last.x, last.y)) === touched

/** The second tap of a double tap acts on what the first has hit or on nothing, whatever has moved there. */
function beginTouch(event: PointerEvent) {
  const { target, clientX, clientY, timeStamp, isPrimary } = event
  // Two thumbs that type take turns, and one is down before the other is lifted.
  if (target === shield || !isPrimary) return
  const control = getControl(target)
  const isNearLast = Math.hypot(clientX - last.x, clientY - last.y) < SPOT_SIZE
  const isSecond = timeStamp - last.at < SHIELD_MS && isNearLast && control !== touched && !isNeighbour()
  touched = control
  if (isSecond) raise()
  // On what is switched off, it would take the focus from a field, and so the keyboard away.
  if (isSecond || control?.matches(':disabled')) event.preventDefault()
}

function noteTouch({ target, clientX: x, clientY: y, timeStamp: at, isPrimary }: PointerEvent) {
  if (target === shield) return
  touchedAt = performance.now()
  if (isPrimary) Object.assign(last, { x, y, at })
}

let startedOnButton = false

/** A double click on a button must not select text: neither its own nor what has come in its place. */
function keepSelection(event: MouseEvent) {
  if (event.detail <= 1)
    startedOnButton = event.target instanceof Element && event.target.closest('button, a') !== null
  else if (startedOnButton) event.preventDefault()
}

export function TouchShield({ children }: { children: ReactNode }) {
  useEffect(() => {
    window.addEventListener('pointerdown', beginTouch, true)
    window.addEventListener('pointerup', noteTouch, true)
    window.addEventListener('mousedown', keepSelection, true)
    return () => {
      window.removeEventListener('pointerdown', beginTouch, true)
      window.removeEventListener('pointerup', noteTouch, true)
      window.removeEventListener('mousedown', keepSelection, true)
    }
  }, [])
  return children
}
