import { useEffect, useState } from 'react'

const AFTER_SOUND_MS = 500
const WITHOUT_SOUND_MS = 3000

/** The learner hears a sentence before saying it: true shortly after its recording, or when none has come. */
export function usePromptReady(isAudioPlaying: boolean): boolean {
  const [isReady, setReady] = useState(false)
  const [hasPlayed, setPlayed] = useState(isAudioPlaying)
  if (isAudioPlaying && !hasPlayed) setPlayed(true)
  const isOver = hasPlayed && !isAudioPlaying
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), WITHOUT_SOUND_MS)
    return () => clearTimeout(timer)
  }, [])
  useEffect(() => {
    if (!isOver) return
    const timer = setTimeout(() => setReady(true), AFTER_SOUND_MS)
    return () => clearTimeout(timer)
  }, [isOver])
  return isReady
}
