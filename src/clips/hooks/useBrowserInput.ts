import { type RefObject, useEffect } from 'react'
import { Platform, type ViewInstance } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'
import { RESTING_WHEEL, stepWheel, type Turn } from '../model/paging'

type Area = RefObject<ViewInstance | null>

const WHEEL_LINE = 40
const elementOf = (area: Area) =>
  Platform.OS === 'web' ? (area.current as unknown as HTMLElement | null) : null
const dialogOf = (element: Element) => element.closest('[aria-modal="true"]')

/** Keys act wherever the focus is, except in another dialog than the area's own. Space stays with a button. */
export function useKeys(area: Area, isEnabled: boolean, actions: Record<string, () => void>) {
  const latest = useLatestRef(actions)
  useEffect(() => {
    const element = elementOf(area)
    if (!element || !isEnabled) return
    const onKey = (event: KeyboardEvent) => {
      const { key, target, altKey, ctrlKey, metaKey } = event
      const action = latest.current[key]
      if (!action || altKey || ctrlKey || metaKey || !(target instanceof Element)) return
      if (dialogOf(target) !== dialogOf(element)) return
      if (key === ' ' && target.closest('button, [role^="menuitem"]')) return
      event.preventDefault()
      if (!event.repeat) action()
    }
    document.addEventListener('keydown', onKey, true)
    return () => document.removeEventListener('keydown', onKey, true)
  }, [area, isEnabled, latest])
}

export function useWheel(area: Area, isEnabled: boolean, onTurn: (turn: Turn) => void) {
  const latest = useLatestRef(onTurn)
  useEffect(() => {
    const element = elementOf(area)
    if (!element || !isEnabled) return
    let wheel = RESTING_WHEEL
    const onWheel = ({ deltaY, deltaMode, timeStamp, ctrlKey }: WheelEvent) => {
      if (ctrlKey) return
      const step = stepWheel(wheel, deltaMode === 0 ? deltaY : deltaY * WHEEL_LINE, timeStamp)
      wheel = step.wheel
      if (step.turn !== 0) latest.current(step.turn)
    }
    element.addEventListener('wheel', onWheel, { passive: true })
    return () => element.removeEventListener('wheel', onWheel)
  }, [area, isEnabled, latest])
}

/** A browser ends a short swipe, and any drag of the mouse, with a click. It must press nothing. */
export function useNoClickAfterSwipe(area: Area, hasSwiped: RefObject<boolean>) {
  useEffect(() => {
    const element = elementOf(area)
    if (!element) return
    const forget = () => {
      hasSwiped.current = false
    }
    const swallow = (event: MouseEvent) => {
      if (hasSwiped.current && event.detail > 0) event.stopPropagation()
    }
    element.addEventListener('pointerdown', forget, true)
    element.addEventListener('click', swallow, true)
    return () => {
      element.removeEventListener('pointerdown', forget, true)
      element.removeEventListener('click', swallow, true)
    }
  }, [area, hasSwiped])
}
