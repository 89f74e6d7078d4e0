import { useCallback, useEffect, useRef } from 'react'
import { replaceAndPlayAudioPlayer } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import type { WordMediaFields } from '@/core/records/lesson'
import { tellIfSoundMissing } from '@/speech/missingSound'
import { resolveCardAudioUrl } from '../services/cardMedia'

/** Plays the recording of an option. The latest touch wins; whatever an earlier one was about to do is dropped. */
export function useOptionSound(getPreloadedAudioUrl: (key: string) => string | null) {
  const player = useAudioPlayer()
  const latest = useRef(0)
  useEffect(
    () => () => {
      latest.current += 1
    },
    [],
  )
  return useCallback(
    async (option: WordMediaFields) => {
      latest.current += 1
      const request = latest.current
      const shouldContinue = () => latest.current === request
      const url = await resolveCardAudioUrl(option, getPreloadedAudioUrl).catch(() => null)
      if (!url || !shouldContinue()) return
      const outcome = await replaceAndPlayAudioPlayer({
        player,
        source: url,
        pauseBeforeReplace: true,
        loggerContext: 'ImageQuizRenderer',
        loggerData: { request },
        shouldContinue,
      })
      if (outcome === 'failed') tellIfSoundMissing(player)
    },
    [player, getPreloadedAudioUrl],
  )
}
