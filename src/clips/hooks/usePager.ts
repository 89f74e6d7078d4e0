import { useLayoutEffect, useRef, useState } from 'react'
import { Animated, Easing, PanResponder, Platform, type ViewInstance } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'
import { still } from '@/ui/moving'
import { motion } from '@/ui/tokens'
import { settleSwipe, type Turn } from '../model/paging'
import { useKeys, useNoClickAfterSwipe, useWheel } from './useBrowserInput'

/** A touch that has gone this far up or down is a swipe. */
const SLOP = 10
/** How much of a pull the first and the last page follow. */
const GIVE = 0.3
const REFRESH_PULL = 120

type PagerOptions = { count: number; height: number; isEnabled: boolean; onRefresh: () => void }

/** Turns pages of one height, one at a time: by a swipe, the wheel or a key. Page i lies at i × height. */
export function usePager({ count, height, isEnabled, onRefresh }: PagerOptions) {
  const area = useRef<ViewInstance>(null)
  const [chosen, setChosen] = useState(0)
  const index = Math.max(0, Math.min(chosen, count - 1))
  const [offset] = useState(() => new Animated.Value(0))
  const hasSwiped = useRef(false)

  const turn = (by: Turn) => {
    const next = Math.max(0, Math.min(index + by, count - 1))
    setChosen(next)
    Animated.timing(offset, {
      toValue: -next * height,
      duration: still ? 0 : motion.sheet,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    }).start()
  }
  const latest = useLatestRef({ index, count, height, isEnabled, turn, onRefresh })

  // biome-ignore lint/correctness/useExhaustiveDependencies: a feed that shrinks may take the page with it
  useLayoutEffect(
    () => offset.setValue(-latest.current.index * height),
    [offset, height, index < chosen, latest],
  )

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
        latest.current.isEnabled && Math.abs(dy) > Math.max(SLOP, Math.abs(dx)),
      onPanResponderGrant: () => {
        hasSwiped.current = true
      },
      onPanResponderMove: (_event, { dy }) => {
        const { index, count, height } = latest.current
        const isAtEdge = dy > 0 ? index === 0 : index === count - 1
        offset.setValue(-index * height + Math.max(-height, Math.min(height, dy)) * (isAtEdge ? GIVE : 1))
      },
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: (_event, { dy, vy }) => {
        const { index, height, turn, onRefresh } = latest.current
        turn(settleSwipe(dy, vy, height))
        if (index === 0 && dy > REFRESH_PULL) onRefresh()
      },
      onPanResponderTerminate: () => latest.current.turn(0),
    }),
  )

  const next = () => turn(1)
  const previous = () => turn(-1)
  useKeys(area, isEnabled, { ArrowDown: next, PageDown: next, ArrowUp: previous, PageUp: previous })
  useWheel(area, isEnabled, turn)
  useNoClickAfterSwipe(area, hasSwiped)
  return { area, index, offset, panHandlers, next, previous }
}
