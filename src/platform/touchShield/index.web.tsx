import { type ReactNode, useEffect } from 'react'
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

function noteTouch({ target }: Event) {
  if (target !== shield) touchedAt = performance.now()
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
    window.addEventListener('pointerup', noteTouch, true)
    window.addEventListener('mousedown', keepSelection, true)
    return () => {
      window.removeEventListener('pointerup', noteTouch, true)
      window.removeEventListener('mousedown', keepSelection, true)
    }
  }, [])
  return children
}
