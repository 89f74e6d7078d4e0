import { useRef } from 'react'

/** Lets only the first answer through for as long as the survey is drawn. */
export function useOneAnswer(): (answer: () => void) => void {
  const isAnswered = useRef(false)
  return (answer) => {
    if (isAnswered.current) return
    isAnswered.current = true
    answer()
  }
}
