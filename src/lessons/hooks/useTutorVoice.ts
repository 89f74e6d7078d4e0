import achim from '@assets/sounds/voca-dialogue/rovizura/morning_choice_01_achim.mp3'
import coffeeLike from '@assets/sounds/voca-dialogue/rovizura/morning_choice_02_coffee_like.mp3'
import applesToo from '@assets/sounds/voca-dialogue/rovizura/morning_choice_03_apples_too.mp3'
import hungry from '@assets/sounds/voca-dialogue/rovizura/morning_choice_04_hungry.mp3'
import { useCallback, useEffect, useRef, useState } from 'react'
import {
  pauseAudioPlayerSafely,
  replaceAndPlayAudioPlayer,
  useSafeAudioPlayerStatus,
} from '@/core/audio/safeAudioPlayer'
import { useAudioPlayer } from '@/core/audio/useAudioPlayer'
import { LoggerService } from '@/core/loggerService'
import { wait } from '@/core/wait'
import { ChatTtsService, getCharacterVoiceId } from '@/speech/chatTtsService'
import { tellIfSoundMissing, tellSoundMissing } from '@/speech/missingSound'

const CATEGORY = 'VocaDialogueChatRenderer'
const LOAD_LIMIT_MS = 3000
const LOAD_POLL_MS = 50

/** Lines that the app brings along in the tutor's voice. */
const VOCA_DIALOGUE_LOCAL_AUDIO: Readonly<Record<string, number>> = {
  '아침이에요.': achim,
  '커피 좋아해요?': coffeeLike,
  '사과도 좋아요.': applesToo,
  '배고파요.': hungry,
}

/** Says lines in the tutor's voice. The latest wish counts; the lesson says so when a line can't be had. */
export function useTutorVoice(tutorKey: string) {
  const player = useAudioPlayer()
  const { playing } = useSafeAudioPlayerStatus(player, {
    loggerContext: `${CATEGORY}.tts`,
    followsTime: false,
  })
  const latest = useRef(0)
  const [line, setLine] = useState<string | null>(null)

  const stop = useCallback(() => {
    latest.current += 1
    pauseAudioPlayerSafely({ player, loggerContext: CATEGORY })
  }, [player])
  useEffect(() => stop, [stop])

  const speak = useCallback(
    async (text: string) => {
      const spoken = text.trim()
      if (!spoken) return
      stop()
      const request = latest.current
      const shouldContinue = () => latest.current === request
      const recording = VOCA_DIALOGUE_LOCAL_AUDIO[spoken]
      setLine(text)
      try {
        const source =
          recording ??
          (await ChatTtsService.fetchTtsAudio({ text: spoken, voiceId: getCharacterVoiceId(tutorKey) }))
        const outcome = await replaceAndPlayAudioPlayer({
          player,
          source,
          loggerContext: CATEGORY,
          loggerData: { player: recording ? 'local-tts' : 'remote-tts' },
          shouldContinue,
          waitForReady: async () => {
            const limit = Date.now() + LOAD_LIMIT_MS
            while (shouldContinue() && !player.currentStatus.isLoaded && Date.now() < limit) {
              await wait(LOAD_POLL_MS)
            }
          },
        })
        if (outcome === 'failed') tellIfSoundMissing(player)
      } catch (error) {
        if (shouldContinue()) tellSoundMissing()
        LoggerService.error(CATEGORY, `${recording ? 'Local ' : ''}TTS playback failed`, error)
      }
    },
    [player, stop, tutorKey],
  )

  return { speak, stop, spokenLine: playing ? line : null }
}
