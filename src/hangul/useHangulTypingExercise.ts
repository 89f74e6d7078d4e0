import { useCallback, useEffect, useRef, useState } from 'react'
import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import type { HangulTypingStep } from '@/core/records/lesson'
import { haptics } from '@/platform/haptics'
import { keySound } from '@/platform/keySound'
import { createHangulKeyboardState, pressHangulKey } from './hangulKeys'
import type { HangulTypingKey } from './types'

type Options = {
  sequence: readonly HangulTypingStep[]
  /** Presses are ignored. */
  isLocked: boolean
  /** Called once, by the press that completes the text; with it, later presses are ignored. */
  onComplete?: () => void
}

/** One run through a key sequence, with its sounds and haptics. */
export function useHangulTypingExercise({ sequence, isLocked, onComplete }: Options) {
  const [keyboard, setKeyboard] = useState(() => createHangulKeyboardState(sequence))
  // Presses build on this one: several may arrive before the screen is drawn again.
  const latest = useRef(keyboard)
  const hasReported = useRef(false)
  const options = useRef({ isLocked, onComplete })
  useEffect(() => {
    options.current = { isLocked, onComplete }
  })

  useEffect(() => {
    void AudioSessionManager.ensurePlayback({ reason: 'hangul-typing:keys', force: true })
    return keySound.open()
  }, [])

  const press = useCallback((key: HangulTypingKey) => {
    if (options.current.isLocked || hasReported.current) return
    haptics.tick()
    const { state, sound } = pressHangulKey(latest.current, key)
    if (sound) keySound.play(sound)
    latest.current = state
    setKeyboard(state)
    if (state.typing.isComplete && options.current.onComplete) {
      hasReported.current = true
      options.current.onComplete()
    }
  }, [])

  return { keyboard, press }
}
