import { useEffect, useRef, useState } from 'react'
import { Animated } from 'react-native'
import { motion } from './tokens'

const EACH_MS = 2500

/** One message at a time, each fading over into the next; it begins with the first whenever it is shown. */
export function useRotatingMessage(messages: readonly string[], visible: boolean) {
  const opacity = useRef(new Animated.Value(1)).current
  const [place, setPlace] = useState(0)
  const count = messages.length
  useEffect(() => {
    if (!visible) return
    setPlace(0)
    opacity.setValue(1)
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: motion.fade, useNativeDriver: true })
    const timer = setInterval(() => {
      fade(0).start(({ finished }) => {
        if (!finished) return
        setPlace((current) => (current + 1) % count)
        fade(1).start()
      })
    }, EACH_MS)
    return () => {
      clearInterval(timer)
      opacity.stopAnimation()
    }
  }, [visible, count, opacity])
  return { message: messages[place] ?? '', opacity }
}
