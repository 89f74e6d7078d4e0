import { useLayoutEffect, useState } from 'react'
import { Keyboard, type KeyboardEvent, Platform } from 'react-native'
import { useAppWindow } from '@/ui/useAppWindow'

/** An iPhone tells beforehand, so that what stands above its keyboard moves with it. Android tells afterwards. */
const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/** How much of the window's lower edge the keyboard covers; 0 without one. */
export function useKeyboardOffset(): number {
  const { height } = useAppWindow()
  const [offset, setOffset] = useState(0)
  // Before a field that takes the focus by itself has called the keyboard.
  useLayoutEffect(() => {
    const follow = (event: KeyboardEvent, covered: number) => {
      Keyboard.scheduleLayoutAnimation(event)
      setOffset(covered)
    }
    const subscriptions = [
      Keyboard.addListener(SHOW, (event) => {
        const { screenY, height: keyboard } = event.endCoordinates
        follow(event, Math.max(height - (screenY || height - keyboard), keyboard, 0))
      }),
      Keyboard.addListener(HIDE, (event) => follow(event, 0)),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [height])
  return offset
}
