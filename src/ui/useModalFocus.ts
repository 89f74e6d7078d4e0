import { type RefObject, useId, useLayoutEffect, useState } from 'react'
import { Platform, type ViewInstance } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'

const STOPS = 'button, [role="button"], [role="radio"], input, textarea, a[href], [tabindex="0"]'

/** The code of every key that an input method takes. Safari tells it by this alone. */
const COMPOSING = 229

function nameAfterContent(modal: HTMLElement, id: string) {
  if (modal.hasAttribute('aria-label')) return
  const heading = modal.querySelector('[role="heading"]')
  if (heading) {
    // What it says may change. Once it is gone, the name below holds.
    heading.id ||= id
    modal.setAttribute('aria-labelledby', heading.id)
  }
  const words = heading ?? document.createTreeWalker(modal, NodeFilter.SHOW_TEXT).nextNode()
  modal.setAttribute('aria-label', words?.textContent || document.title)
}

/**
 * In a browser: names a modal that has no name, puts the keyboard into it, keeps it there, gives it back afterwards
 * and reports Escape. Phones do this themselves, but an iPhone needs `accessibilityViewIsModal`: it doesn't know
 * `aria-modal`.
 */
export function useModalFocus(ref: RefObject<ViewInstance | null>, onEscape: (() => void) | undefined) {
  // Before a field of the modal can take the focus.
  const [opener] = useState(() => globalThis.document?.activeElement as HTMLElement | null | undefined)
  const onEscapeNow = useLatestRef(onEscape)
  const id = useId()
  // In the moment in which the modal appears: a key that is pressed then is meant for it.
  useLayoutEffect(() => {
    if (Platform.OS !== 'web') return
    const element = ref.current as unknown as HTMLElement | null
    if (!element) return
    const hasFocus = element.contains(document.activeElement)
    const before = hasFocus ? opener : (document.activeElement as HTMLElement | null)
    nameAfterContent(element, id)
    element.tabIndex = -1
    if (!hasFocus) element.focus({ preventScroll: true })
    const onKey = (event: KeyboardEvent) => {
      // A dialog above this one has already taken the key, or it chooses among words that are being written.
      if (event.defaultPrevented || event.isComposing || event.keyCode === COMPOSING) return
      if (event.key === 'Escape' && onEscapeNow.current) {
        event.preventDefault()
        onEscapeNow.current()
      }
      if (event.key !== 'Tab') return
      const stops = [...element.querySelectorAll<HTMLElement>(STOPS)].filter(
        (one) => one.offsetParent && one.tabIndex >= 0 && !one.matches(':disabled'),
      )
      const at = stops.indexOf(document.activeElement as HTMLElement)
      const next = event.shiftKey ? (at <= 0 ? stops.length : at) - 1 : (at + 1) % stops.length
      event.preventDefault()
      stops[next]?.focus()
    }
    element.addEventListener('keydown', onKey)
    return () => {
      element.removeEventListener('keydown', onKey)
      before?.focus?.({ preventScroll: true })
    }
  }, [ref, opener, onEscapeNow, id])
}
