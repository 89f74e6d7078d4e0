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

export const { announce, followTo, startKeys }: ScreenReader = {
  announce(text) {
    const line = document.createElement('div')
    line.textContent = text
    liveRegion().replaceChildren(line)
    setTimeout(() => line.remove(), SAID_MS)
  },
  followTo(view) {
    const element = view as unknown as HTMLElement | null
    // A field or a dialog that has taken the focus keeps it.
    if (!element || !document.activeElement?.matches('body, :disabled, [aria-disabled=true]')) return
    element.tabIndex = -1
    element.style.outline = 'none'
    element.focus({ preventScroll: true })
  },
  startKeys() {
    liveRegion()
    window.addEventListener('keydown', chooseWithSpace, true)
    return () => window.removeEventListener('keydown', chooseWithSpace, true)
  },
}
