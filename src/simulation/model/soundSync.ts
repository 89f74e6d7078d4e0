/** Farther apart than this, the sound is moved to the picture; nearer, the picture's rate closes the gap. */
const SEEK_DRIFT = 0.35
const NUDGE_DRIFT = 0.025
const SETTLED_DRIFT = 0.01
/** A nudge would close the gap in this many seconds, but changes the rate by no more than `MAX_NUDGE`. */
const NUDGE_SECONDS = 0.25
const MAX_NUDGE = 0.4
/** A picture that has run ahead of a late sound by more than this goes back. */
const REWIND_DRIFT = 0.12
/** A player whose time has stood for so long is waited for. */
const STILL_MS = 300
const ASK_AGAIN_MS = 400
const SEEK_REST_MS = 700
const MAX_REFUSALS = 3
export const SOUND_LATE_MS = 3000
/** After the late sound has been reported. */
const SECOND_CHANCE_MS = 2000

export type SoundSample = {
  time: number
  isPlaying: boolean
  isLoaded: boolean
  isBroken: boolean
  hasEnded: boolean
  /** Starts that the system has refused since the take began. */
  refusals: number
}

/** Both players at one moment, in seconds of their files. No sound: the film has its own. */
export type SyncSample = { elapsedMs: number; pictureTime: number; sound: SoundSample | null }

/** A muted picture and its separate sound, from a start to the next stop. */
export type Sync = {
  /** "alone": the picture plays without the sound, which may still join it. */
  mode: 'together' | 'pictureWaits' | 'soundWaits' | 'alone'
  pictureTime: number
  soundTime: number
  pictureStillMs: number
  soundStillMs: number
  /** Since a player was last asked to start. */
  askedMs: number
  wasLoaded: boolean
  hasReloaded: boolean
  /** The sound has moved since the start. */
  isHeard: boolean
  /** The picture's rate, as a multiple of the learner's speed. */
  nudge: number
}

export type SyncAction =
  | 'playPicture'
  | 'holdPicture'
  /** To where the sound stands. */
  | 'movePicture'
  /** From where the picture stands. */
  | 'startSound'
  | 'holdSound'
  /** Reports the sound as late, and gives a broken one a second chance. */
  | 'reloadSound'
  | 'giveUpSound'

export type SyncStep = { sync: Sync; actions: SyncAction[] }

const ask = (sync: Sync, ...actions: SyncAction[]): SyncStep => ({ sync: { ...sync, askedMs: 0 }, actions })

/** A sound that is there starts with the picture. One that has been given up before is not waited for again. */
export function startSync(
  { pictureTime, sound }: Omit<SyncSample, 'elapsedMs'>,
  wasGivenUp: boolean,
): SyncStep {
  const canStart = sound?.isLoaded && !sound.hasEnded
  const isAlone = !sound || wasGivenUp || sound.hasEnded
  const sync: Sync = {
    mode: isAlone ? 'alone' : canStart ? 'together' : 'pictureWaits',
    pictureTime,
    soundTime: sound?.time ?? 0,
    pictureStillMs: 0,
    soundStillMs: 0,
    askedMs: 0,
    wasLoaded: Boolean(sound?.isLoaded),
    hasReloaded: false,
    isHeard: false,
    nudge: 1,
  }
  const actions: SyncAction[] = canStart ? ['startSound'] : []
  return { sync, actions: sync.mode === 'pictureWaits' ? actions : [...actions, 'playPicture'] }
}

/** `drift`: how far the picture is ahead. In steps, since every change of the rate costs the player something. */
function getNudge(drift: number, isNudging: boolean): number {
  if (Math.abs(drift) < (isNudging ? SETTLED_DRIFT : NUDGE_DRIFT)) return 1
  const change = Math.min(MAX_NUDGE, Math.ceil((Math.abs(drift) / NUDGE_SECONDS) * 10) / 10)
  return 1 - Math.sign(drift) * change
}

function playTogether(sync: Sync, sound: SoundSample): SyncStep {
  const drift = sync.pictureTime - sound.time
  const calm = { ...sync, nudge: 1 }
  if (sound.hasEnded) return { sync: { ...calm, mode: 'alone' }, actions: [] }
  if (sync.soundStillMs >= STILL_MS) {
    const goesBack = sound.isLoaded && drift > REWIND_DRIFT && drift < 1
    const actions: SyncAction[] = goesBack ? ['holdPicture', 'movePicture'] : ['holdPicture']
    return { sync: { ...calm, mode: 'pictureWaits' }, actions }
  }
  if (sync.pictureStillMs >= STILL_MS)
    return { sync: { ...calm, mode: 'soundWaits' }, actions: ['holdSound'] }
  if (sync.soundStillMs > 0 || sync.pictureStillMs > 0) return { sync, actions: [] }
  if (Math.abs(drift) > SEEK_DRIFT && sync.askedMs >= SEEK_REST_MS) return ask(calm, 'startSound')
  return { sync: { ...sync, nudge: getNudge(drift, sync.nudge !== 1) }, actions: [] }
}

function waitForSound(sync: Sync, sound: SoundSample, hasJustLoaded: boolean): SyncStep {
  const goOn = { ...sync, pictureStillMs: 0 }
  if (sound.hasEnded) return ask({ ...goOn, mode: 'alone' }, 'playPicture')
  const isLate = sound.isBroken || sync.soundStillMs >= (sync.hasReloaded ? SECOND_CHANCE_MS : SOUND_LATE_MS)
  if (sound.refusals >= MAX_REFUSALS || (isLate && sync.hasReloaded)) {
    return ask({ ...goOn, mode: 'alone', isHeard: false }, 'giveUpSound', 'playPicture')
  }
  if (isLate)
    return {
      sync: { ...sync, hasReloaded: true, soundStillMs: 0, wasLoaded: false },
      actions: ['reloadSound'],
    }
  const isDue = hasJustLoaded || (sound.isLoaded && sync.askedMs >= ASK_AGAIN_MS)
  return isDue ? ask(sync, 'startSound') : { sync, actions: [] }
}

/** Looks at both players, many times a second. What counts is whether their time moves, not what they say. */
export function syncStep(before: Sync, { elapsedMs, pictureTime, sound }: SyncSample): SyncStep {
  const hasPictureMoved = pictureTime > before.pictureTime
  const hasSoundMoved = Boolean(sound?.isPlaying && sound.time > before.soundTime)
  const sync: Sync = {
    ...before,
    pictureTime,
    soundTime: sound?.time ?? 0,
    pictureStillMs: hasPictureMoved ? 0 : before.pictureStillMs + elapsedMs,
    soundStillMs: hasSoundMoved ? 0 : before.soundStillMs + elapsedMs,
    askedMs: before.askedMs + elapsedMs,
    wasLoaded: Boolean(sound?.isLoaded),
    isHeard: before.isHeard || hasSoundMoved,
  }
  const hasJustLoaded = sync.wasLoaded && !before.wasLoaded
  const together: Sync = { ...sync, mode: 'together', pictureStillMs: 0, soundStillMs: 0 }

  if (sound && sync.mode === 'together') return playTogether(sync, sound)
  if (sound && sync.mode === 'pictureWaits') {
    return hasSoundMoved ? ask(together, 'playPicture') : waitForSound(sync, sound, hasJustLoaded)
  }
  if (sync.mode === 'soundWaits' && hasPictureMoved) return ask(together, 'startSound')
  if (sync.mode === 'alone' && sound && !sound.hasEnded) {
    if (hasSoundMoved) return { sync: together, actions: [] }
    if (hasJustLoaded) return ask(sync, 'startSound')
  }
  // The system may have paused the picture, for a call or to save power.
  const isPictureDue = sync.pictureStillMs >= STILL_MS && sync.askedMs >= ASK_AGAIN_MS
  return isPictureDue ? ask(sync, 'playPicture') : { sync, actions: [] }
}

/** The learner looks at a picture that should move and doesn't. */
export const isStalled = ({ pictureStillMs, mode }: Sync) =>
  pictureStillMs >= STILL_MS || mode === 'soundWaits'

/** Words light by the sound's own clock whenever there is one. */
export const isLedBySound = ({ mode, isHeard }: Sync) => mode === 'together' && isHeard
