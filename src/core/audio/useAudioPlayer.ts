import { useEffect, useRef, useState } from 'react'
import type { AudioPlayer, AudioSource } from '@/platform/audio/types'
import { createQuietPlayer } from './listening'

/** One player for the life of the component; later sounds go in with `replace`. */
export function useAudioPlayer(source?: AudioSource | null): AudioPlayer {
  const [player] = useState(() => createQuietPlayer(source))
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
