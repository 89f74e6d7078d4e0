import { File } from 'expo-file-system'
import { wait } from '@/core/wait'

/** Media run five times as fast as they are. They go by ticks, so that a busy machine makes them skip nothing. */
const TICK_MS = 20
const TICK_SECONDS = 0.1
/** The length of a sound of the app's own, and of any whose head doesn't tell. */
const SHORT_SECONDS = 2

export type Source = number | string | { uri?: string }

async function read(uri: string): Promise<Buffer> {
  if (uri.startsWith('file:')) return Buffer.from(await new File(uri).bytes())
  const answer = await fetch(uri)
  if (!answer.ok) throw new Error(`Response code: ${answer.status}`)
  return Buffer.from(await answer.arrayBuffer())
}

/** Fetches the real file, so that a wrong address fails as it does on a phone. */
async function lengthOf(source: Source): Promise<number> {
  await wait(TICK_MS)
  if (typeof source === 'number') return SHORT_SECONDS
  const bytes = await read(typeof source === 'string' ? source : (source.uri ?? ''))
  if (bytes.length === 0) throw new Error('The file is empty')
  if (bytes.toString('latin1', 0, 7) === '#EXTM3U')
    return [...bytes.toString().matchAll(/#EXTINF:([\d.]+)/g)].reduce(
      (sum, [, part]) => sum + Number(part),
      0,
    )
  const head = bytes.indexOf('mvhd')
  return head < 0 ? SHORT_SECONDS : bytes.readUInt32BE(head + 20) / bytes.readUInt32BE(head + 16)
}

export type PlaybackEvent = 'state' | 'playing' | 'time' | 'end'
type Listener = (event: never) => void

/** What the players of sound and film have in common: a decoder, and the shared object that stands for it. */
export abstract class Playback {
  /** All that hold a decoder. */
  static readonly alive = new Set<Playback>()

  loop = false
  muted = false
  volume = 1
  playbackRate = 1
  protected state: 'empty' | 'loading' | 'ready' | 'ended' | 'failed' = 'empty'
  protected failure = ''
  protected time = 0
  protected length = 0
  private isWanted = false
  private loads = 0
  private ticker?: ReturnType<typeof setInterval>
  private listeners = new Map<string, Set<Listener>>()

  constructor() {
    Playback.alive.add(this)
  }

  protected abstract tell(event: PlaybackEvent): void

  get playing() {
    this.check()
    return this.ticker !== undefined
  }

  play() {
    this.check()
    this.isWanted = true
    this.move()
  }

  pause() {
    this.check()
    this.isWanted = false
    this.move()
  }

  addListener(name: string, listener: Listener) {
    const listeners = this.listeners.get(name) ?? new Set()
    this.listeners.set(name, listeners.add(listener))
    return { remove: () => void listeners.delete(listener) }
  }

  release() {
    Playback.alive.delete(this)
    clearInterval(this.ticker)
    this.loads += 1
    this.listeners.clear()
  }

  protected check() {
    if (!Playback.alive.has(this)) throw new Error('Cannot use shared object that was already released')
  }

  /** Events come from another thread, never within the call that caused them. */
  protected emit(name: string, event?: object) {
    setTimeout(() => {
      for (const listener of [...(this.listeners.get(name) ?? [])]) listener(event as never)
    })
  }

  protected load(source: Source | null) {
    this.check()
    const load = ++this.loads
    this.time = 0
    this.length = 0
    this.enter(source === null ? 'empty' : 'loading')
    if (source === null) return
    lengthOf(source).then(
      (length) => {
        if (load !== this.loads) return
        this.length = length
        this.enter('ready')
      },
      (error) => {
        if (load !== this.loads) return
        this.failure = error.message
        this.enter('failed')
      },
    )
  }

  protected seek(seconds: number) {
    this.check()
    if (!Number.isFinite(seconds)) throw new Error(`Cannot seek to ${seconds}`)
    this.time = Math.max(0, this.length ? Math.min(seconds, this.length) : seconds)
    if (this.state === 'ended') this.enter('ready')
  }

  private enter(state: Playback['state']) {
    this.state = state
    this.tell('state')
    this.move()
  }

  private move() {
    const runs = this.isWanted && this.state === 'ready'
    if (runs === this.playing) return
    clearInterval(this.ticker)
    this.ticker = runs ? setInterval(() => this.tick(), TICK_MS) : undefined
    this.tell('playing')
  }

  private tick() {
    this.time = Math.min(this.length, this.time + TICK_SECONDS * this.playbackRate)
    if (this.time < this.length) return this.tell('time')
    if (this.loop) this.time = 0
    else {
      // Android's player still wants to play: a seek sets it going again.
      if (process.env.EXPO_OS === 'ios') this.isWanted = false
      this.enter('ended')
    }
    this.tell('end')
  }
}
