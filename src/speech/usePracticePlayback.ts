import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import { pauseAudioPlayerSafely, replaceAndPlayAudioPlayer } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import { LoggerService } from '@/core/loggerService'
import type { AudioPlayer } from '@/platform/audio/types'
import { ChatTtsService } from './chatTtsService'
import { getNormalizedUserRecordingUri } from './getNormalizedUserRecordingUri'
import { tellIfSoundMissing, tellSoundMissing } from './missingSound'

const CATEGORY = 'PronunciationAssessmentModal'

/** The sentence read out, and the learner's own voice. The latest wish counts; both work after every attempt. */
export function usePracticePlayback() {
  const reference = useAudioPlayer()
  const recording = useAudioPlayer()
  const latest = useRef(0)
  const [isReferenceLoading, setReferenceLoading] = useState(false)

  const stop = useCallback(() => {
    latest.current += 1
    for (const player of [reference, recording]) {
      pauseAudioPlayerSafely({ player, loggerContext: CATEGORY })
    }
  }, [reference, recording])
  useEffect(() => stop, [stop])

  const play = useCallback(
    async (player: AudioPlayer, name: string, getUri: () => Promise<string>) => {
      stop()
      const request = latest.current
      const shouldContinue = () => latest.current === request
      try {
        const occasion = name === 'reference' ? 'play-reference-audio' : 'play-user-recording'
        const [uri] = await Promise.all([
          getUri(),
          AudioSessionManager.ensurePlayback({ reason: `pronunciation-assessment-modal:${occasion}` }),
        ])
        const outcome = await replaceAndPlayAudioPlayer({
          player,
          source: { uri },
          loggerContext: CATEGORY,
          loggerData: { player: name },
          shouldContinue,
        })
        if (outcome === 'failed') tellIfSoundMissing(player)
      } catch (error) {
        if (shouldContinue()) tellSoundMissing()
        LoggerService.error(CATEGORY, `Failed to play ${name}`, error)
      }
    },
    [stop],
  )

  return useMemo(
    () => ({
      isReferenceLoading,
      stop,
      async playReference(text: string) {
        if (!text.trim()) return
        setReferenceLoading(true)
        await play(reference, 'reference', () => ChatTtsService.fetchTtsAudio({ text }))
        setReferenceLoading(false)
      },
      playRecording: (uri: string) =>
        play(recording, 'user-recording', () => getNormalizedUserRecordingUri(uri)),
    }),
    [isReferenceLoading, stop, play, reference, recording],
  )
}
