import { useEffect, useMemo, useState } from 'react'
import { splitCharacters } from '../model/splitCharacters'

const STEP_MS = 35

/** A text that appears character by character. */
export function useTypewriter(text: string) {
  const characters = useMemo(() => splitCharacters(text), [text])
  const [typed, setTyped] = useState({ text, count: 0 })
  const count = typed.text === text ? typed.count : 0
  const isComplete = count >= characters.length
  useEffect(() => {
    if (isComplete) return
    const step = () => setTyped((before) => ({ text, count: (before.text === text ? before.count : 0) + 1 }))
    const timer = setInterval(step, STEP_MS)
    return () => clearInterval(timer)
  }, [text, isComplete])
  return {
    shown: characters.slice(0, count).join(''),
    rest: characters.slice(count).join(''),
    isComplete,
    complete: () => setTyped({ text, count: characters.length }),
  }
}
