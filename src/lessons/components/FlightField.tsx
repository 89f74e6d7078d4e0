import { createContext, type ReactNode, type RefObject, use, useLayoutEffect, useRef, useState } from 'react'
import { type StyleProp, View, type ViewInstance, type ViewStyle } from 'react-native'
import { MovingView } from '@/ui/moving'
import { springy, unlessStill } from './cardMotion'

type Spot = { x: number; y: number }
type Flight = { turn: number; style?: ViewStyle }
type Field = { frame: RefObject<ViewInstance | null>; spots: Map<string, Spot> }

const FieldContext = createContext<Field | null>(null)

/** Remembers where its pieces were last seen, so that each flies to wherever it is drawn next. */
export function FlightField({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const frame = useRef<ViewInstance>(null)
  const [spots] = useState(() => new Map<string, Spot>())
  const [field] = useState<Field>({ frame, spots })
  return (
    <FieldContext value={field}>
      <View ref={frame} style={style}>
        {children}
      </View>
    </FieldContext>
  )
}

/** Phones offer this of the browser's interface too; their types don't say so. */
const spotOf = (view: ViewInstance | null): Spot | null =>
  (view as unknown as { getBoundingClientRect?: () => Spot } | null)?.getBoundingClientRect?.() ?? null

/** Equal keyframes wouldn't start again, so every other flight begins a hair beside its start. */
const flight = ({ x, y }: Spot, turn: number) =>
  unlessStill({
    animationName: {
      from: { transform: [{ translateX: x + (turn % 2) / 100 }, { translateY: y }] },
      to: { transform: [{ translateX: 0 }, { translateY: 0 }] },
    },
    animationDuration: '300ms',
    animationTimingFunction: springy,
  })

/** A piece of the field. The same name in another place is the same piece, which flies there. */
export function FlyingPiece({
  name,
  children,
  style,
}: {
  name: string
  children: ReactNode
  style?: StyleProp<ViewStyle>
}) {
  const field = use(FieldContext)
  const place = useRef<ViewInstance>(null)
  const [{ style: flying }, setFlight] = useState<Flight>({ turn: 0 })

  useLayoutEffect(() => {
    const own = spotOf(place.current)
    const origin = spotOf(field?.frame.current ?? null)
    if (!field || !own || !origin) return
    const now = { x: own.x - origin.x, y: own.y - origin.y }
    const before = field.spots.get(name)
    field.spots.set(name, now)
    if (before && Math.abs(before.x - now.x) + Math.abs(before.y - now.y) > 1)
      setFlight(({ turn }) => ({
        turn: turn + 1,
        style: flight({ x: before.x - now.x, y: before.y - now.y }, turn),
      }))
  })

  return (
    <View ref={place} style={style}>
      <MovingView style={flying}>{children}</MovingView>
    </View>
  )
}
