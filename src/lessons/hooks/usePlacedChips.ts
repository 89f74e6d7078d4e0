import { useState } from 'react'
import { useDoubleTouch } from '@/ui/useDoubleTouch'
import { getChipAnswer, type PlacedChips, toggleChip } from '../model/placedChips'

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
  const isSecondTouch = useDoubleTouch()
  const toggle = (chip: number) => {
    const next = toggleChip(placed, chip, room)
    if (isLocked || next === placed || isSecondTouch(chip)) return
    setPlaced(next)
    onAnswerSelect(getChipAnswer(next, texts, separator))
  }
  return { placed, toggle }
}
