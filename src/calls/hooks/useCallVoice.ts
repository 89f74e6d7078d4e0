import { useEffect, useMemo, useState } from 'react'
import { pauseAudioPlayerSafely, useSafeAudioPlayerStatus } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import { playCallPracticeAudio } from '../services/playCallPracticeAudio'
import { warnOfCall } from '../services/warn'

const loggerContext = 'CallPracticeScreen.audio'

/** The one player of a call: a new line ends the one before it, so two never sound together. */
export function useCallVoice() {
  const player = useAudioPlayer()
  const { playing } = useSafeAudioPlayerStatus(player, {
    loggerContext,
    pollIntervalMs: 250,
    followsTime: false,
  })
  const [lastUrl, setLastUrl] = useState<string | null>(null)

  const voice = useMemo(() => {
    let generation = 0
    return {
      /** `isAsked`: by the learner, at a line's own button. */
      play({ audioUrl, isAsked }: { audioUrl: string; isAsked?: boolean }) {
        const own = ++generation
        setLastUrl(audioUrl)
        playCallPracticeAudio({
          player,
          audioUrl,
          reason: `call-practice-${isAsked ? 'manual' : 'auto'}-playback`,
          shouldContinue: () => generation === own,
        }).catch((error) =>
          warnOfCall(`Unable to ${isAsked ? 'play' : 'autoplay'} call demo audio`, error, { audioUrl }),
        )
      },
      stop() {
        generation += 1
        pauseAudioPlayerSafely({ player, loggerContext })
      },
    }
  }, [player])
  useEffect(() => voice.stop, [voice])

  return { ...voice, playingUrl: playing ? lastUrl : null }
}
