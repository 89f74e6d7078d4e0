import { createContext, type RefObject, useContext } from 'react'
import { View, type ViewInstance, type ViewProps } from 'react-native'

/** Given by a screen that has something to show wherever its content leaves room. */
export const FreeRoomContext = createContext<RefObject<ViewInstance | null> | undefined>(undefined)

/** Space that stays empty, so the screen may show something there. One to a screen. */
export function FreeRoom(props: Omit<ViewProps, 'children'>) {
  return <View ref={useContext(FreeRoomContext)} collapsable={false} {...props} />
}
