import { useCallback, useEffect, useRef, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { motion } from './tokens'
import { useAppWindow } from './useAppWindow'

/** Keeps a sheet mounted while it slides out. Owners draw it only while `isMounted` holds. */
export function useBottomSheetModalAnimation(
  visible: boolean,
  { hiddenOffset }: { hiddenOffset?: number } = {},
) {
  const { height } = useAppWindow()
  const hidden = hiddenOffset ?? height
  const translateY = useRef(new Animated.Value(hidden)).current
  const [isMounted, setIsMounted] = useState(visible)
  if (visible && !isMounted) setIsMounted(true)

  const slide = useCallback(
    (toValue: number, duration: number) =>
      Animated.timing(translateY, {
        toValue,
        duration,
        easing: Easing.out(Easing.cubic),
        useNativeDriver: true,
      }),
    [translateY],
  )

  const hide = useCallback(
    (onHidden?: () => void) => {
      slide(hidden, motion.sheetOut).start(({ finished }) => {
        if (!finished) return
        setIsMounted(false)
        onHidden?.()
      })
    },
    [slide, hidden],
  )

  const wasVisible = useRef(false)
  useEffect(() => {
    if (visible === wasVisible.current) return
    wasVisible.current = visible
    if (visible) {
      translateY.setValue(hidden)
      slide(0, motion.sheet).start()
    } else hide()
  }, [visible, hidden, translateY, slide, hide])

  return { isMounted, translateY, hide }
}
