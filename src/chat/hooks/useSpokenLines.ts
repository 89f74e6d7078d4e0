import { useCallback, useEffect, useRef, useState } from 'react'
import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import { pauseAudioPlayerSafely, replaceAndPlayAudioPlayer } from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import { useLatestRef } from '@/core/useLatestRef'
import { ChatTtsService, getCharacterVoiceId } from '@/speech/chatTtsService'
import { warnOfRoom } from '../services/warnOfRoom'

const loggerContext = 'ChatRoomScreen'

/** Reads lines aloud, one at a time. While `isSilenced`, nothing sounds, also nothing that was asked for before. */
export function useSpokenLines(characterKey: string, isSilenced: boolean, onFailure: () => void) {
  const player = useAudioPlayer()
  const request = useRef(0)
  const fail = useLatestRef(onFailure)
  const [loadingText, setLoadingText] = useState<string | null>(null)

  useEffect(() => {
    if (isSilenced) return
    return () => {
      request.current += 1
      setLoadingText(null)
      pauseAudioPlayerSafely({ player, loggerContext })
    }
  }, [isSilenced, player])

  const speak = useCallback(
    async (text: string) => {
      const own = ++request.current
      const shouldContinue = () => request.current === own
      setLoadingText(text)
      try {
        const [uri] = await Promise.all([
          ChatTtsService.fetchTtsAudio({ text, voiceId: getCharacterVoiceId(characterKey) }),
          AudioSessionManager.ensurePlayback({ reason: 'chat-room:speak' }),
        ])
        const outcome = await replaceAndPlayAudioPlayer({
          player,
          source: { uri },
          loggerContext,
          shouldContinue,
        })
        if (outcome === 'failed') fail.current()
      } catch (error) {
        warnOfRoom('Failed to play a line', error)
        if (shouldContinue()) fail.current()
      }
      if (shouldContinue()) setLoadingText(null)
    },
    [characterKey, player, fail],
  )
  return { speak, loadingText }
}
