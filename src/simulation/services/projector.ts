import { AudioSessionManager } from '@/core/audio/audioSessionManager'
import { LoggerService } from '@/core/loggerService'
import { waitAtMost } from '@/core/wait'
import { createFilm } from '@/platform/film'
import type { Film } from '@/platform/film/types'
import type { MediaEvent } from '../model/simulationRun'
import { type Cue, isSameMedia, type SegmentMediaSource } from '../model/simulationState'
import {
  isLedBySound,
  isStalled,
  type Sync,
  type SyncAction,
  type SyncStep,
  startSync,
  syncStep,
} from '../model/soundSync'
import { createSoundTrack, type SoundTrack } from './soundTrack'

const TICK_MS = 40
/** A busy device is late with its ticks; that is no reason to call a player still. */
const LONGEST_TICK_MS = 100
/** The frame at a take's end belongs to the next shot, and the one just before its start to the last. */
const STOP_MARGIN = 0.025
const START_MARGIN = 0.01
/** A take that begins this near to where the film is plays on without a cut. */
const JOIN_TOLERANCE = 0.1
/** The picture doesn't wait longer for the sound to find its place. */
const PARK_LIMIT_MS = 250
/** The picture that has just been covered is left alone until the new one is drawn for certain. */
const HANDOVER_MS = 400

/** A film with its sound. There are two, so that a picture stays until the next one is ready. */
type Slot = {
  film: Film
  sound: SoundTrack
  media: SegmentMediaSource | null
  /** True once there is a picture. */
  loaded: Promise<boolean>
  isSoundGivenUp: boolean
}

const holds = (slot: Slot, media: SegmentMediaSource) =>
  isSameMedia(slot.media, media) && slot.film.state().status !== 'error'

const hasOwnSound = ({ media }: Slot) => media?.audioSource === 'video_audio'

/** Shows the takes of a run: picture and sound from a start to a stop, in step. */
export function createProjector(report: (event: MediaEvent) => void) {
  const createSlot = (): Slot => ({
    film: createFilm({ muted: true }),
    sound: createSoundTrack(),
    media: null,
    loaded: Promise.resolve(false),
    isSoundGivenUp: false,
  })
  const slots = [createSlot(), createSlot()] as const
  const listeners = new Set<() => void>()
  let shown: Slot = slots[0]
  let cue: Cue | null = null
  /** The shown picture is that of `cue`. */
  let isPlaced = false
  let isWanted = false
  let speed = 1
  let motion: { sync: Sync; at: number; timer?: ReturnType<typeof setTimeout> } | null = null
  let preloadTimer: ReturnType<typeof setTimeout> | undefined

  const getSpare = () => (shown === slots[0] ? slots[1] : slots[0])
  const tell = (type: MediaEvent['type']) => cue && report({ type, take: cue.id })
  const getPictureTime = () => shown.film.state().currentTime

  function load(slot: Slot, { media, from }: Cue) {
    slot.media = media
    slot.isSoundGivenUp = false
    slot.sound.open(media.separatedAudioUrl, from)
    slot.loaded = slot.film.load(media.videoUrl, { startAt: from + START_MARGIN }).then(
      (outcome) => outcome === 'loaded',
      (error: unknown) => {
        LoggerService.warn('useVideoPlayback', 'Video native error event', { error })
        return false
      },
    )
  }

  async function place(own: Cue, isSecondTry: boolean) {
    if (!own.media.videoUrl) return tell('VIDEO_FAILED')
    const slot = holds(shown, own.media) && !isSecondTry ? shown : getSpare()
    if (!holds(slot, own.media) || isSecondTry) load(slot, own)
    const hasPicture = slot.film.state().status === 'ready' || (await slot.loaded)
    if (cue !== own) return
    if (!hasPicture) return tell('VIDEO_FAILED')
    const start = own.from + START_MARGIN
    const isThere = Math.abs(slot.film.state().currentTime - start) < START_MARGIN
    await Promise.all([
      isThere || slot.film.seek(start),
      waitAtMost(slot.sound.park(own.from), PARK_LIMIT_MS),
    ])
    if (cue !== own) return
    if (slot.film.state().status === 'error') return tell('VIDEO_FAILED')
    isPlaced = true
    if (slot !== shown) {
      shown = slot
      for (const listener of listeners) listener()
    }
    if (isWanted) await begin(own)
    if (cue === own) tell('VIDEO_READY')
  }

  const actions: Record<SyncAction, () => void> = {
    playPicture() {
      const slot = shown
      void slot.film.play().then((outcome) => {
        if (outcome === 'played' || !motion || slot !== shown || !hasOwnSound(slot)) return
        // A browser refuses sound before the first touch, but never a muted picture.
        slot.film.setMuted(true)
        tell('SOUND_MISSING')
      })
    },
    holdPicture: () => shown.film.pause(),
    movePicture: () => void shown.film.seek(shown.sound.sample().time + START_MARGIN),
    startSound: () => void shown.sound.start(getPictureTime()),
    holdSound: () => shown.sound.hold(),
    reloadSound() {
      shown.sound.reload(getPictureTime())
      tell('SOUND_LATE')
    },
    giveUpSound() {
      shown.isSoundGivenUp = true
      tell('SOUND_MISSING')
    },
  }

  const sample = () => ({
    pictureTime: getPictureTime(),
    sound: hasOwnSound(shown) ? null : shown.sound.sample(),
  })

  /** Seconds of film until the stop. The end of a file that is too short counts as the stop. */
  function getRest({ to }: Cue) {
    const { currentTime, duration, hasEnded } = shown.film.state()
    return hasEnded ? 0 : Math.min(to, duration || to) - STOP_MARGIN - currentTime
  }

  function follow({ sync, actions: due }: SyncStep) {
    const own = motion
    if (!own || !cue) return
    const before = own.sync
    own.sync = sync
    if (sync.nudge !== before.nudge) shown.film.setRate(speed * sync.nudge)
    for (const action of due) actions[action]()
    if (sync.isHeard && !before.isHeard) {
      shown.isSoundGivenUp = false
      tell('SOUND_HEARD')
    }
    if (isStalled(sync) !== isStalled(before)) tell(isStalled(sync) ? 'VIDEO_STALLED' : 'VIDEO_READY')
    if (motion === own) awaitTick()
  }

  function awaitTick() {
    if (!motion || !cue) return
    const restMs = (getRest(cue) * 1000) / (speed * motion.sync.nudge)
    clearTimeout(motion.timer)
    motion.timer = setTimeout(tick, Math.max(4, Math.min(TICK_MS, restMs)))
  }

  function tick() {
    const [own, take] = [motion, cue]
    if (!own || !take) return
    if (getRest(take) <= 0) {
      // The run answers at once: with a pause, or with the next take.
      tell('TAKE_ENDED')
      if (motion === own && cue === take) halt()
      return
    }
    const elapsedMs = Math.min(Date.now() - own.at, LONGEST_TICK_MS)
    own.at = Date.now()
    follow(syncStep(own.sync, { ...sample(), elapsedMs }))
  }

  async function begin(own: Cue) {
    await AudioSessionManager.ensurePlayback({ reason: 'video-simulation-screen:start' })
    if (cue !== own || !isWanted || motion) return
    shown.film.setMuted(!hasOwnSound(shown))
    shown.film.setRate(speed)
    if (shown.isSoundGivenUp && !shown.sound.sample().isLoaded)
      shown.sound.reload(getPictureTime(), { isGivenUp: true })
    const first = startSync(sample(), shown.isSoundGivenUp)
    motion = { sync: first.sync, at: Date.now() }
    // A film that stands at its end would start over.
    follow(getRest(own) > 0 ? first : { ...first, actions: [] })
    if (hasOwnSound(shown)) tell('SOUND_HEARD')
  }

  function halt() {
    clearTimeout(motion?.timer)
    motion = null
    shown.film.pause()
    shown.sound.hold()
  }

  for (const slot of slots) {
    slot.film.on((event) => {
      if (event.type !== 'error' || slot !== shown || !isPlaced) return
      halt()
      isPlaced = false
      tell('VIDEO_FAILED')
    })
  }

  return {
    films: slots.map(({ film }) => film),
    /** The film that lies on top. */
    getShown: () => shown.film,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },

    /** Brings a take's first frame, and plays it when `isRunning`. */
    cue(next: Cue, isRunning: boolean) {
      const isMoving = motion !== null && !isStalled(motion.sync)
      const isThere =
        isSameMedia(shown.media, next.media) && Math.abs(getPictureTime() - next.from) <= JOIN_TOLERANCE
      // The same files are asked for again although they have not delivered: they are loaded anew.
      const isStuck = motion !== null && motion.sync.mode !== 'pictureWaits' && isStalled(motion.sync)
      const isSecondTry =
        isSameMedia(cue?.media, next.media) && (isStuck || (!isPlaced && !holds(shown, next.media)))
      clearTimeout(preloadTimer)
      cue = next
      isWanted = isRunning
      if (isMoving && isThere && isRunning) {
        awaitTick()
        return void tell('VIDEO_READY')
      }
      halt()
      isPlaced = false
      void place(next, isSecondTry)
    },
    play() {
      isWanted = true
      const own = cue
      if (own && isPlaced) void begin(own).then(() => cue === own && isPlaced && tell('VIDEO_READY'))
    },
    pause() {
      isWanted = false
      if (!motion || !cue) return
      halt()
      const last = cue.to - STOP_MARGIN
      if (getPictureTime() >= cue.to && last > cue.from) void shown.film.seek(last)
      void shown.sound.park(getPictureTime())
      void shown.sound.keep()
    },
    preload(next: Cue) {
      clearTimeout(preloadTimer)
      preloadTimer = setTimeout(() => {
        if (!holds(shown, next.media) && !holds(getSpare(), next.media)) load(getSpare(), next)
      }, HANDOVER_MS)
    },
    setSpeed(next: number) {
      speed = next
      for (const { sound } of slots) sound.setSpeed(next)
      shown.film.setRate(next * (motion?.sync.nudge ?? 1))
    },
    /** Seconds of the time line. */
    getTime(): number {
      if (!cue) return 0
      if (!isPlaced) return cue.offset + cue.from
      return cue.offset + (motion && isLedBySound(motion.sync) ? shown.sound.sample().time : getPictureTime())
    },
    release() {
      halt()
      clearTimeout(preloadTimer)
      cue = null
      for (const { film, sound } of slots) {
        film.release()
        sound.release()
      }
    },
  }
}

export type Projector = ReturnType<typeof createProjector>
