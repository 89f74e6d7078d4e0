import { View } from 'react-native'
import { createFilmEvents, createPendingLoad } from './filmEvents'
import type { CreateFilm, Film, FilmState, FilmViewProps } from './types'

/** A film that shows nothing: a test moves its time, starves it or breaks it. */
export type FakeFilm = Film & {
  calls: string[]
  rate: number
  muted: boolean
  released: boolean
  /** How many of the next starts are refused. */
  refusals: number
  /** Ends a load that `media` said would hang. */
  finishLoad(): void
  /** Lets seconds of the clock pass: a playing film moves by its rate, reports that, and may end. */
  advance(seconds: number): void
  setBuffering(isBuffering: boolean): void
  fail(message?: string): void
}

/** `jest.mock('@/platform/film', () => require('@/platform/film/fake'))` */
export const films: FakeFilm[] = []
/** What lies behind an address: its length in seconds, or trouble. Any other address is a film of 600 s. */
export const media = new Map<string, number | 'hangs' | 'missing'>()

const IDLE: FilmState = {
  status: 'idle',
  url: null,
  currentTime: 0,
  duration: 0,
  isPlaying: false,
  isBuffering: false,
  isSeeking: false,
  hasEnded: false,
}

export const createFilm: CreateFilm = ({ muted = false } = {}) => {
  const events = createFilmEvents()
  const pendingLoad = createPendingLoad()
  let now = IDLE
  let isWanted = false
  let isStarved = false
  let loops = false
  const change = (changes: Partial<FilmState> = {}) => {
    now = { ...now, ...changes }
    const moves = isWanted && now.status === 'ready' && !now.hasEnded
    now = { ...now, isPlaying: moves && !isStarved, isBuffering: moves && isStarved }
    events.tellMotion(now)
  }
  const stop = (changes?: Partial<FilmState>) => {
    isWanted = false
    change(changes)
  }

  const film: FakeFilm = {
    calls: [],
    rate: 1,
    muted,
    released: false,
    refusals: 0,
    load(url, { startAt = 0 } = {}) {
      if (film.released) return Promise.resolve('replaced')
      film.calls.push(`load ${url}`)
      const outcome = pendingLoad.begin()
      stop({ ...IDLE, status: 'loading', url, currentTime: startAt })
      void Promise.resolve().then(() => {
        if (now.url !== url || media.get(url) === 'hangs') return
        if (media.get(url) === 'missing') film.fail()
        else film.finishLoad()
      })
      return outcome
    },
    finishLoad() {
      if (now.status !== 'loading') return
      const length = media.get(now.url ?? '')
      change({ status: 'ready', duration: typeof length === 'number' ? length : 600 })
      pendingLoad.settle('loaded')
      events.emit({ type: 'loaded', duration: now.duration })
      events.emit({ type: 'firstFrame' })
    },
    unload() {
      pendingLoad.settle('replaced')
      stop(IDLE)
    },
    async play() {
      film.calls.push('play')
      if (now.status === 'idle' || now.status === 'error') return 'failed'
      if (film.refusals > 0) {
        film.refusals -= 1
        return 'failed'
      }
      isWanted = true
      change(now.hasEnded ? { currentTime: 0, hasEnded: false } : {})
      return 'played'
    },
    pause() {
      film.calls.push('pause')
      stop()
    },
    async seek(seconds) {
      film.calls.push(`seek ${seconds}`)
      const currentTime = Math.min(Math.max(0, seconds), now.duration || seconds)
      change({ currentTime, hasEnded: false })
      await Promise.resolve()
      if (now.status !== 'ready') return
      events.emit({ type: 'seeked', currentTime })
      events.emit({ type: 'progress', currentTime })
    },
    advance(seconds) {
      if (!now.isPlaying) return
      const reached = now.currentTime + seconds * film.rate
      const hasEnded = reached >= now.duration && !loops
      if (hasEnded) stop({ currentTime: now.duration, hasEnded })
      else change({ currentTime: reached % now.duration })
      events.emit({ type: 'progress', currentTime: now.currentTime })
      if (hasEnded) events.emit({ type: 'ended' })
    },
    setBuffering(isBuffering) {
      isStarved = isBuffering
      change()
    },
    fail(message = 'The video could not be loaded') {
      stop({ status: 'error' })
      pendingLoad.settle(new Error(message))
      events.emit({ type: 'error', message })
    },
    setRate(rate) {
      film.rate = rate
    },
    setMuted(next) {
      film.muted = next
    },
    setVolume: () => {},
    setLoop(loop) {
      loops = loop
    },
    on: events.on,
    state: () => now,
    release() {
      film.released = true
      events.clear()
      film.unload()
    },
  }
  films.push(film)
  return film
}

export const FilmView = ({ style, testID }: FilmViewProps) => <View style={style} testID={testID} />
