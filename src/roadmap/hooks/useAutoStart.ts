import { useIsFocused } from 'expo-router'
import { useEffect, useRef } from 'react'
import type { CourseItem } from '@/core/records/course'

/** Presses the item that a link names, once. A press that fails offers its own second try. */
export function useAutoStart(item: CourseItem | undefined, press: (item: CourseItem) => unknown): void {
  const isFocused = useIsFocused()
  const hasStarted = useRef(false)
  useEffect(() => {
    if (!item || !isFocused || hasStarted.current) return
    hasStarted.current = true
    press(item)
  }, [item, isFocused, press])
}
