import { useLayoutEffect, useRef, useState } from 'react'
import type { ViewInstance } from 'react-native'

/** The character at its tallest, with its words. */
const FULL_HEIGHT = 200
/** In less than this it would be too small to read. */
const LEAST_HEIGHT = 160

type Room = { top: number; height: number; scale: number }

/**
 * Where the character can react to a verdict without covering any of the card: in its `FreeRoom`, if it has one
 * that is high enough. Null when there is no such place or no verdict; undefined while it is being measured.
 */
export function useReactionRoom(showing: number, isJudged: boolean) {
  const screenRef = useRef<ViewInstance>(null)
  const roomRef = useRef<ViewInstance>(null)
  const [measured, setMeasured] = useState<{ showing: number; room: Room | null } | null>(null)
  useLayoutEffect(() => {
    if (!isJudged) return
    const [screen, free] = [screenRef.current, roomRef.current]
    const tell = (room: Room | null) => setMeasured({ showing, room })
    if (!screen || !free) return tell(null)
    screen.measureInWindow((_x, screenTop) =>
      free.measureInWindow((_left, top, _width, height) => {
        const scale = Math.min(1, height / FULL_HEIGHT)
        tell(height < LEAST_HEIGHT ? null : { top: top - screenTop, height, scale })
      }),
    )
  }, [showing, isJudged])
  const room = !isJudged ? null : measured?.showing === showing ? measured.room : undefined
  return { screenRef, roomRef, room }
}
