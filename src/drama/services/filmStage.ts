import { LoggerService } from '@/core/loggerService'
import { wait } from '@/core/wait'
import { withTimeLimit } from '@/core/withTimeLimit'
import type { Film } from '@/platform/film/types'
import type { DramaFilmEvent, DramaPlayerCommand } from '../model/episodeRun'
import type { DramaMedia } from '../types'

type Show = Extract<DramaPlayerCommand, { type: 'show' }>

type FilmStageOwner = {
  getUrl: (media: DramaMedia) => Promise<string>
  send: (event: DramaFilmEvent | { type: 'pause' }) => void
  onFront: (film: Film) => void
  onBuffering: (isBuffering: boolean) => void
}

/** For a stream to open, a seek to land, and a stalled film to go on. */
export const FILM_LIMIT_MS = 15_000
/** A film that stands still for this long without waiting for data has been stopped by the system. */
const STOPPED_MS = 1000
const LANDING_POLL_MS = 20
const LANDED_WITHIN_S = 0.25

/**
 * The picture of an episode, on two films. A new video opens on the one behind, so that the last frame stays until
 * the next scene can be drawn.
 */
export class FilmStage {
  private front: Film
  private readonly playbackIds = new Map<Film, string>()
  private shown: Show | null = null
  private isLanded = false
  private isPlaying = false
  private frame = 0
  private last = { time: 0, atMs: 0 }

  constructor(
    private readonly films: readonly [Film, Film],
    private readonly owner: FilmStageOwner,
  ) {
    this.front = films[0]
  }

  /** Returns the way to close the stage. */
  open(): () => void {
    const stops = this.films.map((film) =>
      film.on((event) => {
        if (film !== this.front || !this.isLanded) return
        if (event.type === 'error') this.fail(new Error(event.message))
        if (event.type === 'buffering') this.owner.onBuffering(event.isBuffering)
        if (event.type === 'progress' || event.type === 'ended') this.tellTime()
      }),
    )
    return () => {
      for (const stop of stops) stop()
      this.setPlaying(false)
      this.shown = null
    }
  }

  async show(command: Show): Promise<void> {
    this.setPlaying(false)
    this.shown = command
    this.isLanded = false
    try {
      const film = await withTimeLimit(this.prepare(command), FILM_LIMIT_MS)
      if (this.shown !== command) return
      this.front = film
      this.isLanded = true
      this.owner.onFront(film)
      this.owner.send({ type: 'landed', cue: command.cue })
    } catch (error) {
      if (this.shown === command) this.fail(error)
    }
  }

  setPlaying(isPlaying: boolean): void {
    if (isPlaying === this.isPlaying) return
    this.isPlaying = isPlaying
    cancelAnimationFrame(this.frame)
    if (!isPlaying) {
      this.front.pause()
      this.owner.onBuffering(false)
      return
    }
    const { shown } = this
    this.last = { time: this.front.state().currentTime, atMs: Date.now() }
    this.frame = requestAnimationFrame(this.watch)
    // Played once more, a film at its end would begin again; the watch tells of the end instead.
    if (this.front.state().hasEnded) return
    void this.front.play().then((outcome) => {
      if (outcome === 'failed' && this.isPlaying && this.shown === shown) this.owner.send({ type: 'pause' })
    })
  }

  private async prepare(command: Show): Promise<Film> {
    const { source, timeMs, isFresh } = command
    const seconds = (source.startMs + timeMs) / 1000
    const { playbackId } = source.media
    const holds = (film: Film) => this.playbackIds.get(film) === playbackId && film.state().status === 'ready'
    const loaded = isFresh ? undefined : this.films.find(holds)
    if (loaded) {
      await loaded.seek(seconds)
      const isThere = () => {
        const { isSeeking, currentTime, duration, status } = loaded.state()
        if (status === 'error') throw new Error('Failed to load drama video')
        return !isSeeking && Math.abs(currentTime - Math.min(seconds, duration || seconds)) < LANDED_WITHIN_S
      }
      while (this.shown === command && !isThere()) await wait(LANDING_POLL_MS)
      return loaded
    }
    const url = await this.owner.getUrl(source.media)
    const behind = this.films[this.front === this.films[0] ? 1 : 0]
    if (this.shown !== command) return behind
    for (const film of this.films) if (film === behind || holds(film)) this.playbackIds.delete(film)
    if ((await behind.load(url, { startAt: seconds })) === 'loaded') this.playbackIds.set(behind, playbackId)
    return behind
  }

  /** Looks with every frame, so that the picture stops on the frame of the learner's line. */
  private readonly watch = () => {
    this.frame = requestAnimationFrame(this.watch)
    this.tellTime()
    if (!this.isPlaying) return
    const { currentTime, isPlaying, isBuffering } = this.front.state()
    if (currentTime !== this.last.time) this.last = { time: currentTime, atMs: Date.now() }
    const stillMs = Date.now() - this.last.atMs
    if (stillMs > FILM_LIMIT_MS) this.fail(new Error('Failed to load drama video'))
    else if (stillMs > STOPPED_MS && !isPlaying && !isBuffering) this.owner.send({ type: 'pause' })
  }

  private tellTime(): void {
    if (!this.shown || !this.isPlaying) return
    const { cue, source } = this.shown
    const { currentTime, hasEnded } = this.front.state()
    this.owner.send(
      hasEnded
        ? { type: 'mediaEnded', cue }
        : { type: 'clock', cue, timeMs: currentTime * 1000 - source.startMs },
    )
  }

  private fail(error: unknown): void {
    if (!this.shown) return
    const { cue } = this.shown
    const message = error instanceof Error ? error.message : 'Failed to load drama video'
    LoggerService.warn('DramaPlayerScreen', 'Failed to load drama video segment', { error: message })
    this.setPlaying(false)
    this.shown = null
    this.isLanded = false
    this.owner.send({ type: 'failed', cue, message })
  }
}
