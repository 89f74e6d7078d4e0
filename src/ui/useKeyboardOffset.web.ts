import { useEffect, useState } from 'react'

/** The keyboard of a phone's browser lies over the page: only the visible part of the window gets smaller. */
export function useKeyboardOffset(): number {
  const [offset, setOffset] = useState(0)
  useEffect(() => {
    const visible = globalThis.visualViewport
    if (!visible) return
    const measure = () => {
      const covered = window.innerHeight - visible.height - visible.offsetTop
      // Bars of the browser come and go as well.
      setOffset(visible.scale === 1 && covered > 80 ? Math.round(covered) : 0)
    }
    visible.addEventListener('resize', measure)
    visible.addEventListener('scroll', measure)
    return () => {
      visible.removeEventListener('resize', measure)
      visible.removeEventListener('scroll', measure)
    }
  }, [])
  return offset
}
