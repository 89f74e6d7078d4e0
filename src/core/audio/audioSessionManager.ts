import { setAudioMode } from '@/platform/audio'
import type { AudioModeName } from '@/platform/audio/types'
import { device } from '@/platform/device'
import { LoggerService } from '../loggerService'
import { wait } from '../wait'

type ClaimOptions = {
  /** Who asks, and on what occasion: "simulation-result-screen:playPrompt". */
  reason: string
  delayMs?: number
}

async function switchTo(mode: AudioModeName, delayMs = 0): Promise<void> {
  if (device.os !== 'ios') return
  if (delayMs > 0) await wait(delayMs)
  try {
    await setAudioMode(mode)
  } catch (error) {
    LoggerService.warn('audioSessionManager', 'Audio session switch failed', {
      mode,
      error,
    })
  }
}

/**
 * The one owner of the sound output. One device, one audio session: recording and playing exclude each other on
 * iOS. Screens say that they are about to play, long-lived ones hold a claim, and a recording wins over both while
 * it lasts. Changes run one after another; nothing here ever rejects. On other systems nothing needs to be
 * switched. Every app starts ready to play: `platform/audio` sees to that.
 */
class AudioSessionManagerClass {
  private readonly claims = new Map<string, AudioModeName>()
  private pending: Promise<void> = Promise.resolve()
  private count = 0

  /** Returns the way to give the claim back. */
  acquirePlayback = (options: ClaimOptions) => this.acquire('playback', options)
  acquireRecording = (options: ClaimOptions) => this.acquire('recording', options)

  /** Awaited right before a sound. With `force` also while somebody records. */
  ensurePlayback({ force = false, delayMs }: ClaimOptions & { force?: boolean }): Promise<void> {
    return this.apply(force ? () => 'playback' : this.getWantedMode, delayMs)
  }

  /** The same for a recording, whoever plays. */
  ensureRecording({ delayMs }: { delayMs?: number; force?: boolean } = {}): Promise<void> {
    return this.apply(() => 'recording', delayMs)
  }

  /** Settles when every change asked for so far has been made. */
  flushPending = (): Promise<void> => this.pending

  private acquire(mode: AudioModeName, { delayMs }: ClaimOptions): () => void {
    this.count += 1
    const id = `audio-session-${this.count}`
    this.claims.set(id, mode)
    void this.apply(this.getWantedMode, delayMs)
    return () => {
      if (this.claims.delete(id)) void this.apply(this.getWantedMode)
    }
  }

  private getWantedMode = (): AudioModeName =>
    [...this.claims.values()].includes('recording') ? 'recording' : 'playback'

  private apply(getMode: () => AudioModeName, delayMs?: number): Promise<void> {
    this.pending = this.pending.then(() => switchTo(getMode(), delayMs))
    return this.pending
  }
}

export const AudioSessionManager = new AudioSessionManagerClass()
