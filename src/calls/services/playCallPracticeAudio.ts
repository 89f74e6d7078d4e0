import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import { replaceAndPlayAudioPlayer } from '@/core/audio/safeAudioPlayer'
import { wait } from '@/core/wait'
import type { AudioPlayer } from '@/platform/audio/types'
import { sourceOfRecording } from './callRecordings'

const LOADING_LIMIT_MS = 1200
const LOOK_AGAIN_MS = 40

type Playback = { player: AudioPlayer; audioUrl: string; reason: string; shouldContinue: () => boolean }

export async function playCallPracticeAudio({ player, audioUrl, reason, shouldContinue }: Playback) {
  if (!shouldContinue()) return
  await AudioSessionManager.ensurePlayback({ reason, force: true })
  await replaceAndPlayAudioPlayer({
    player,
    source: sourceOfRecording(audioUrl),
    loggerContext: 'CallPracticeScreen.audio',
    loggerData: { reason },
    seekPosition: null,
    shouldContinue,
    waitForReady: async () => {
      const limit = Date.now() + LOADING_LIMIT_MS
      while (shouldContinue() && !player.currentStatus.isLoaded && Date.now() < limit)
        await wait(LOOK_AGAIN_MS)
    },
  })
}
