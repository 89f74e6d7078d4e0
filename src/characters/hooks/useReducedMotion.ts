import { useEffect, useState } from 'react'
import { AccessibilityInfo } from 'react-native'

export function useReducedMotion(): boolean {
  const [isReduced, setReduced] = useState(false)
  useEffect(() => {
    let isWanted = true
    AccessibilityInfo.isReduceMotionEnabled().then(
      (value) => isWanted && setReduced(value),
      () => {},
    )
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced)
    return () => {
      isWanted = false
      subscription.remove()
    }
  }, [])
  return isReduced
}
