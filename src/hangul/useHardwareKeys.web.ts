import { useEffect } from 'react'
import { HANGUL_TYPING_KEYBOARD_ROWS } from './hangulTypingEngine'
import type { HangulTypingKey } from './types'

/** The physical keys, in the places of the keys on screen: the two-set layout on any keyboard. */
const LETTER_ROWS = ['QWERTYUIOP', 'ASDFGHJKL', 'ZXCVBNM']

const KEY_BY_CODE: Readonly<Record<string, HangulTypingKey>> = {
  ...Object.fromEntries(
    LETTER_ROWS.flatMap((letters, row) => {
      const keys = HANGUL_TYPING_KEYBOARD_ROWS[row]!.filter((key) => key.length === 1)
      return [...letters].map((letter, column) => [`Key${letter}`, keys[column]!])
    }),
  ),
  Space: 'space',
  Backspace: 'backspace',
  ShiftLeft: 'shift',
  ShiftRight: 'shift',
}

/** Text fields take every key for themselves, buttons the space. */
function isMeantForTarget(event: KeyboardEvent): boolean {
  const target = event.target
  if (!(target instanceof HTMLElement)) return false
  if (target.isContentEditable || /^(INPUT|TEXTAREA|SELECT)$/.test(target.tagName)) return true
  return event.code === 'Space' && target.closest('button, a, [role="button"]') !== null
}

/** Lets a learner at a computer type on the keyboard under their hands. */
export function useHardwareKeys(onPress: (key: HangulTypingKey) => void, isActive: boolean): void {
  useEffect(() => {
    if (!isActive) return
    const onKeyDown = (event: KeyboardEvent) => {
      const key = KEY_BY_CODE[event.code]
      if (!key || event.repeat || event.ctrlKey || event.metaKey || event.altKey) return
      if (event.defaultPrevented || isMeantForTarget(event)) return
      // Space and Backspace would scroll the page or leave it.
      event.preventDefault()
      onPress(key)
    }
    document.addEventListener('keydown', onKeyDown)
    return () => document.removeEventListener('keydown', onKeyDown)
  }, [isActive, onPress])
}
