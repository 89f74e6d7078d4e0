import { useEffect, useRef, useState } from 'react'
import { createAudioPlayer } from '@/platform/audio'
import type { AudioPlayer, AudioPlayerOptions, AudioSource } from '@/platform/audio/types'

/** One player for the life of the component; later sounds go in with `replace`. */
export function useAudioPlayer(source?: AudioSource | null, options?: AudioPlayerOptions): AudioPlayer {
  const [player] = useState(() => createAudioPlayer(source, options))
  const isMounted = useRef(false)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
      // React may take a component down and put it up again at once; the player survives that.
      setTimeout(() => {
        if (!isMounted.current) player.release()
      })
    }
  }, [player])
  return player
}
