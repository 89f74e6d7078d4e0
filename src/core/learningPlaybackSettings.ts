import { useCallback, useRef, useState } from 'react'
import { openStore } from '@/platform/keyValueStore'
import { readStoredSession } from './supabaseMmkvStorage'

export const PLAYBACK_SPEEDS = [0.5, 0.75, 1, 1.25, 1.5] as const
type PlaybackSpeed = (typeof PLAYBACK_SPEEDS)[number]

const learning = openStore('dede-vu-learning-playback-preferences', { encrypted: true })
const drama = openStore('dede-vu-drama-player-preferences', { encrypted: true })
const video = openStore('dede-vu-video-preferences', { encrypted: true })

const normalizeSpeed = (speed: unknown): PlaybackSpeed =>
  PLAYBACK_SPEEDS.find((allowed) => allowed === speed) ?? 1

const readSpeed = (): PlaybackSpeed => {
  const stored =
    learning.getString('playback_speed') ??
    drama.getString('playback_speed') ??
    video.getNumber('playback_rate')
  return stored === undefined ? 1 : normalizeSpeed(Number(stored))
}

type Kept = { speed: number; clipSpeed: number; showRoman: boolean; listeningMode: boolean }
const UNCHOSEN: Kept = { speed: 1, clipSpeed: 1, showRoman: true, listeningMode: false }

/**
 * What is stored belongs to whoever is signed in. When that is somebody new, the last learner's choices are put
 * aside until they are back.
 */
export function handOverPlaybackSettings(): void {
  const learner = readStoredSession()?.user.id
  const owner = learning.getString('owner')
  if (!learner || learner === owner) return
  learning.set('owner', learner)
  if (!owner) return
  const left: Kept = {
    speed: readSpeed(),
    clipSpeed: video.getNumber('playback_rate') ?? 1,
    showRoman: readRoman(),
    listeningMode: readMode(),
  }
  learning.set(`kept/${owner}`, JSON.stringify(left))
  const own: Kept = { ...UNCHOSEN, ...JSON.parse(learning.getString(`kept/${learner}`) ?? '{}') }
  persistLearningPlaybackSpeed(own.speed)
  video.set('playback_rate', own.clipSpeed)
  persistLearningShowRoman(own.showRoman)
  persistListeningMode(own.listeningMode)
}

const readOwn =
  <T>(read: () => T) =>
  (): T => {
    handOverPlaybackSettings()
    return read()
  }

export const readLearningPlaybackSpeed = readOwn(readSpeed)

/** Yields what was stored: 1 for a speed that isn't offered. */
export function persistLearningPlaybackSpeed(speed: number): PlaybackSpeed {
  const normalized = normalizeSpeed(speed)
  learning.set('playback_speed', String(normalized))
  drama.set('playback_speed', String(normalized))
  video.set('playback_rate', normalized)
  return normalized
}

function readRoman(): boolean {
  const stored = learning.getString('show_roman')
  if (stored === 'true' || stored === 'false') return stored === 'true'
  return video.getBoolean('show_roman') ?? true
}

export const readLearningShowRoman = readOwn(readRoman)

export function persistLearningShowRoman(value: boolean): boolean {
  learning.set('show_roman', String(value))
  video.set('show_roman', value)
  return value
}

const readMode = () =>
  (learning.getString('listening_mode_enabled') ?? drama.getString('listening_mode_enabled')) === 'true'

const readListeningMode = readOwn(readMode)

function persistListeningMode(value: boolean): boolean {
  learning.set('listening_mode_enabled', String(value))
  drama.set('listening_mode_enabled', String(value))
  return value
}

type ValueOrChange<T> = T | ((previous: T) => T)

/** A value that is stored with every change. */
function usePersisted<T extends number | boolean>(read: () => T, persist: (value: T) => T) {
  const [value, setValue] = useState(read)
  const held = useRef(value)
  const change = useCallback(
    (next: ValueOrChange<T>) => {
      held.current = persist(typeof next === 'function' ? next(held.current) : next)
      setValue(held.current)
    },
    [persist],
  )
  return [value, change] as const
}

const negate = (previous: boolean) => !previous

/** The learner's speed, romanization and listening mode, shared by all players. */
export function useLearningPlaybackSettings() {
  const [playbackSpeed, setPlaybackSpeed] = usePersisted<number>(
    readLearningPlaybackSpeed,
    persistLearningPlaybackSpeed,
  )
  const [showRoman, setShowRoman] = usePersisted(readLearningShowRoman, persistLearningShowRoman)
  const [listeningModeEnabled, setListeningModeEnabled] = usePersisted(
    readListeningMode,
    persistListeningMode,
  )
  const toggleShowRoman = useCallback(() => setShowRoman(negate), [setShowRoman])
  const toggleListeningMode = useCallback(() => setListeningModeEnabled(negate), [setListeningModeEnabled])
  return {
    playbackSpeed,
    setPlaybackSpeed,
    showRoman,
    setShowRoman,
    toggleShowRoman,
    listeningModeEnabled,
    setListeningModeEnabled,
    toggleListeningMode,
  }
}
