import { useEffect, useState } from 'react'
import type { AudioPlayer, AudioSource, AudioStatus } from '@/platform/audio/types'
import { LoggerService } from '../loggerService'
import { wait } from '../wait'

/** "skipped": nobody wants the sound any more. "failed": it was still wanted, and a step went wrong. */
export type AudioPlayOutcome = 'played' | 'failed' | 'skipped'

type SafeAudioArguments = {
  player: AudioPlayer
  /** Name of the screen, for the log. */
  loggerContext: string
  loggerData?: Record<string, unknown>
  /** Asked before and after every step; false once a newer request or the end of the screen replaced this one. */
  shouldContinue?: () => boolean
}

const isWanted = ({ shouldContinue }: SafeAudioArguments) => shouldContinue?.() ?? true

function warn(step: string, error: unknown, { loggerContext, loggerData }: SafeAudioArguments, more = {}) {
  LoggerService.warn(loggerContext, `Audio player ${step} failed`, {
    ...loggerData,
    ...more,
    error,
  })
}

export function pauseAudioPlayerSafely(args: SafeAudioArguments): boolean {
  if (!args.player.pause || !isWanted(args)) return false
  try {
    args.player.pause()
    return true
  } catch (error) {
    warn('pause', error, args)
    return false
  }
}

export function replaceAudioPlayerSourceSafely(args: SafeAudioArguments & { source: AudioSource }): boolean {
  if (!isWanted(args)) return false
  try {
    args.player.replace(args.source)
    return true
  } catch (error) {
    warn('replace', error, args)
    return false
  }
}

export async function seekAudioPlayerSafely(
  args: SafeAudioArguments & { position: number },
): Promise<boolean> {
  if (!args.player.seekTo || !isWanted(args)) return false
  try {
    await args.player.seekTo(args.position)
    return isWanted(args)
  } catch (error) {
    warn('seek', error, args)
    return false
  }
}

export async function playAudioPlayerSafely(
  args: SafeAudioArguments & { retryDelayMs?: number },
): Promise<boolean> {
  if (!isWanted(args)) return false
  try {
    await args.player.play()
    return true
  } catch (error) {
    if (args.retryDelayMs === undefined || !isWanted(args)) {
      warn('play', error, args)
      return false
    }
  }
  await wait(args.retryDelayMs)
  if (!isWanted(args)) return false
  try {
    await args.player.play()
    return true
  } catch (error) {
    warn('play', error, args, { retried: true })
    return false
  }
}

const outcome = (args: SafeAudioArguments, done: boolean): AudioPlayOutcome =>
  done ? 'played' : isWanted(args) ? 'failed' : 'skipped'

export async function seekAndPlayAudioPlayer(
  args: SafeAudioArguments & {
    position: number
    beforePlay?: () => Promise<unknown>
    playRetryDelayMs?: number
  },
): Promise<AudioPlayOutcome> {
  if (!(await seekAudioPlayerSafely(args))) return outcome(args, false)
  if (args.beforePlay) {
    await args.beforePlay()
    if (!isWanted(args)) return 'skipped'
  }
  return outcome(args, await playAudioPlayerSafely({ ...args, retryDelayMs: args.playRetryDelayMs }))
}

export async function replaceAndPlayAudioPlayer(
  args: SafeAudioArguments & {
    source: AudioSource
    pauseBeforeReplace?: boolean
    waitAfterReplaceMs?: number
    waitForReady?: () => Promise<unknown>
    /** Null: play from wherever the new sound stands. */
    seekPosition?: number | null
    playRetryDelayMs?: number
  },
): Promise<AudioPlayOutcome> {
  const { pauseBeforeReplace = false, waitAfterReplaceMs = 0, waitForReady, seekPosition = 0 } = args
  if (!isWanted(args)) return 'skipped'
  if (pauseBeforeReplace) pauseAudioPlayerSafely(args)
  if (!replaceAudioPlayerSourceSafely(args)) return outcome(args, false)
  if (!isWanted(args)) return 'skipped'
  if (waitAfterReplaceMs > 0) {
    await wait(waitAfterReplaceMs)
    if (!isWanted(args)) return 'skipped'
  }
  if (waitForReady) {
    await waitForReady()
    if (!isWanted(args)) return 'skipped'
  }
  if (seekPosition !== null && !(await seekAudioPlayerSafely({ ...args, position: seekPosition }))) {
    return outcome(args, false)
  }
  return outcome(args, await playAudioPlayerSafely({ ...args, retryDelayMs: args.playRetryDelayMs }))
}

export const fallbackAudioStatus = (player?: Partial<AudioPlayer>): AudioStatus => ({
  id: player?.id ?? 'unknown-player',
  currentTime: 0,
  playbackState: 'idle',
  timeControlStatus: 'paused',
  reasonForWaitingToPlay: '',
  mute: false,
  duration: 0,
  playing: false,
  loop: false,
  didJustFinish: false,
  isBuffering: false,
  isLoaded: false,
  playbackRate: 1,
  shouldCorrectPitch: true,
})

const isSameStatus = (a: AudioStatus, b: AudioStatus, followsTime: boolean) =>
  (Object.keys(b) as (keyof AudioStatus)[]).every(
    (key) => a[key] === b[key] || (key === 'currentTime' && !followsTime),
  )

/**
 * The player's status, read again every `pollIntervalMs`. A released player leaves its last one. Without
 * `followsTime` the component isn't drawn again merely because the sound goes on.
 */
export function useSafeAudioPlayerStatus(
  player: AudioPlayer,
  { loggerContext = 'useSafeAudioPlayerStatus', pollIntervalMs = 100, followsTime = true } = {},
): AudioStatus {
  const [status, setStatus] = useState<AudioStatus>(() => {
    try {
      return player.currentStatus
    } catch {
      return fallbackAudioStatus(player)
    }
  })
  useEffect(() => {
    let isLogged = false
    const timer = setInterval(() => {
      try {
        const next = player.currentStatus
        setStatus((held) => (isSameStatus(held, next, followsTime) ? held : next))
      } catch (error) {
        if (isLogged) return
        isLogged = true
        LoggerService.debug(loggerContext, 'Audio status read skipped after player state changed', { error })
      }
    }, pollIntervalMs)
    return () => clearInterval(timer)
  }, [player, loggerContext, pollIntervalMs, followsTime])
  return status
}
