import { useEffect } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Uniwind } from 'uniwind'

/** Class names such as `pt-safe` follow the insets. */
export function StyleInsetSync() {
  const insets = useSafeAreaInsets()
  useEffect(() => Uniwind.updateInsets(insets), [insets])
  return null
}
