import { useFocusEffect } from 'expo-router'
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react'
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollViewInstance,
} from 'react-native'
import { still } from '@/ui/moving'
import { useAppWindow } from '@/ui/useAppWindow'
import { getActiveNodeScrollOffset } from '../model/pathLayout'

/** The drawn part of the path moves on in steps of this height, and reaches as far beyond the visible one. */
const STEP = 600
const REACH = 900
/** By then a new path has been laid out. */
const SETTLE_MS = 120

/**
 * Keeps the next node in view and says which part of the path has to be drawn. `path` is whatever is replaced
 * when the path becomes another one.
 */
export function usePathScroll(
  activeTop: number | undefined,
  path: unknown,
  onMove: (offset: number) => void,
) {
  const view = useRef<ScrollViewInstance>(null)
  const offset = useRef(0)
  const windowHeight = useAppWindow().height
  const visibleHeight = useRef(windowHeight)
  const target = activeTop === undefined ? 0 : getActiveNodeScrollOffset(activeTop)
  const [start] = useState({ x: 0, y: target })
  const [step, setStep] = useState(Math.floor(target / STEP))

  // A browser knows no first offset: it is set before anything is seen.
  useLayoutEffect(() => {
    offset.current = start.y
    view.current?.scrollTo({ y: start.y, animated: false })
  }, [start])

  const scrollTo = useCallback((y: number, animated: boolean) => {
    const isNear = Math.abs(y - offset.current) < 2 * visibleHeight.current
    view.current?.scrollTo({ y, animated: animated && isNear && !still })
  }, [])

  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: another path begins at its own next node
    useCallback(() => {
      if (activeTop === undefined) return
      const timer = setTimeout(() => scrollTo(getActiveNodeScrollOffset(activeTop), false), SETTLE_MS)
      return () => clearTimeout(timer)
    }, [activeTop, path, scrollTo]),
  )

  /** Brings what ends there into view. */
  const reveal = useCallback(
    (bottom: number) => {
      const hidden = bottom - offset.current - visibleHeight.current
      if (hidden > 0) scrollTo(offset.current + hidden, true)
    },
    [scrollTo],
  )

  const scrollProps = {
    ref: view,
    contentOffset: start,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      visibleHeight.current = nativeEvent.layout.height
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y
      setStep(Math.floor(offset.current / STEP))
      onMove(offset.current)
    },
    scrollEventThrottle: 16,
  }
  const drawn = useMemo(
    () => ({ from: step * STEP - REACH, to: (step + 1) * STEP + windowHeight + REACH }),
    [step, windowHeight],
  )
  return { scrollProps, drawn, reveal }
}
