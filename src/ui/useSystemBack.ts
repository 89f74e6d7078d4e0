import { useEffect } from 'react'
import { BackHandler } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'

/** Takes the system's back for as long as the caller is there, ahead of everything that was there before. */
export function useSystemBack(onBack: () => void): void {
  const latest = useLatestRef(onBack)
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      latest.current()
      return true
    })
    return () => subscription.remove()
  }, [latest])
}
