import { useRef, useState } from 'react'
import { getChipAnswer, type PlacedChips, toggleChip } from '../model/placedChips'

/** A second touch sooner than this belongs to the first one: it doesn't take the piece back. */
const DOUBLE_TOUCH_MS = 250

type PlacedChipsOptions = {
  /** The texts of the bank. */
  texts: readonly string[]
  separator: string
  /** How many pieces the answer takes; any number without it. */
  room?: number
  /** The verdict is shown: the answer stays as it was judged. */
  isLocked: boolean
  onAnswerSelect: (answer: string | null) => void
}

/** An answer built from pieces; every change is reported. */
export function usePlacedChips({ texts, separator, room, isLocked, onAnswerSelect }: PlacedChipsOptions) {
  const [placed, setPlaced] = useState<PlacedChips>([])
  const last = useRef({ chip: -1, at: 0 })
  const toggle = (chip: number) => {
    const at = Date.now()
    if (isLocked || (last.current.chip === chip && at - last.current.at < DOUBLE_TOUCH_MS)) return
    const next = toggleChip(placed, chip, room)
    if (next === placed) return
    last.current = { chip, at }
    setPlaced(next)
    onAnswerSelect(getChipAnswer(next, texts, separator))
  }
  return { placed, toggle }
}
