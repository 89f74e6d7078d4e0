import { usePathname } from 'expo-router'
import { useEffect, useState } from 'react'
import { StatusBar } from 'react-native'
import { create } from 'zustand'
import { isModalPath } from '@/navigation/isModalPath'

type Color = 'light' | 'dark'
type Wish = { color: Color }

const useWishes = create<{ wishes: Wish[] }>(() => ({ wishes: [] }))

/** The colour of the clock and its neighbours while this is drawn. What was drawn last decides. */
export function ClockColor({ color }: Wish) {
  useEffect(() => {
    const wish = { color }
    useWishes.setState(({ wishes }) => ({ wishes: [...wishes, wish] }))
    return () => useWishes.setState(({ wishes }) => ({ wishes: wishes.filter((other) => other !== wish) }))
  }, [color])
  return null
}

/** Gives the clock its colour. A sheet leaves it as it was, though the screen beneath is out of focus. */
export function useClockColor(): Color {
  const wished = useWishes(({ wishes }) => wishes.at(-1)?.color ?? 'dark')
  const isBeneathSheet = isModalPath(usePathname())
  const [color, setColor] = useState(wished)
  if (!isBeneathSheet && color !== wished) setColor(wished)
  useEffect(() => StatusBar.setBarStyle(`${color}-content`), [color])
  return color
}
