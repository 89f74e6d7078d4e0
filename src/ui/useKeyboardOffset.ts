import { useEffect, useState } from 'react'
import { Keyboard, type KeyboardEvent } from 'react-native'
import { useAppWindow } from '@/ui/useAppWindow'

/** How much of the window's lower edge the keyboard covers; 0 without one. */
export function useKeyboardOffset(): number {
  const { height } = useAppWindow()
  const [offset, setOffset] = useState(0)
  useEffect(() => {
    const show = ({ endCoordinates }: KeyboardEvent) => {
      const top = endCoordinates.screenY || height - endCoordinates.height
      setOffset(Math.max(height - top, endCoordinates.height, 0))
    }
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', show),
      Keyboard.addListener('keyboardDidHide', () => setOffset(0)),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [height])
  return offset
}
