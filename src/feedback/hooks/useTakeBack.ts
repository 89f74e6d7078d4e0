import { useEffect } from 'react'
import { BackHandler } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'

/** While the survey is drawn, the system's back is its own and doesn't reach the screen beneath. */
export function useTakeBack(onBack: () => void): void {
  const latest = useLatestRef(onBack)
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      latest.current()
      return true
    })
    return () => subscription.remove()
  }, [latest])
}
