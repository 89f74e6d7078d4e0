import { useCallback, useEffect, useRef, useState } from 'react'
import { Animated } from 'react-native'

const SHOWN_MS = 2500
/** Long enough to be read and pressed, for a message that leads somewhere. */
export const SHOWN_WITH_ACTION_MS = 6000

/** Shows one message at a time in a `LockedToast`: a newer one replaces it and gets its full time. */
export function useLockedToast() {
  const [isLockedToastVisible, setVisible] = useState(false)
  const [lockedToastMessage, setMessage] = useState('')
  const lockedToastOpacity = useRef(new Animated.Value(0)).current
  const lockedToastTranslateY = useRef(new Animated.Value(-20)).current
  const timer = useRef<ReturnType<typeof setTimeout> | undefined>(undefined)

  const dismissLockedToast = useCallback(() => {
    clearTimeout(timer.current)
    const options = { duration: 200, useNativeDriver: true }
    Animated.parallel([
      Animated.timing(lockedToastOpacity, { toValue: 0, ...options }),
      Animated.timing(lockedToastTranslateY, { toValue: -20, ...options }),
    ]).start(({ finished }) => finished && setVisible(false))
  }, [lockedToastOpacity, lockedToastTranslateY])

  const showLockedToast = useCallback(
    (message: string, shownMs = SHOWN_MS) => {
      clearTimeout(timer.current)
      setMessage(message)
      setVisible(true)
      lockedToastOpacity.setValue(0)
      lockedToastTranslateY.setValue(-20)
      const spring = { useNativeDriver: true }
      Animated.parallel([
        Animated.spring(lockedToastOpacity, { toValue: 1, speed: 20, bounciness: 0, ...spring }),
        Animated.spring(lockedToastTranslateY, { toValue: 0, speed: 14, bounciness: 4, ...spring }),
      ]).start()
      timer.current = setTimeout(dismissLockedToast, shownMs)
    },
    [lockedToastOpacity, lockedToastTranslateY, dismissLockedToast],
  )

  useEffect(() => () => clearTimeout(timer.current), [])

  return {
    showLockedToast,
    isLockedToastVisible,
    lockedToastMessage,
    lockedToastOpacity,
    lockedToastTranslateY,
    dismissLockedToast,
  }
}
