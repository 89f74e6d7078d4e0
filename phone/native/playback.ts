import { File } from 'expo-file-system'
import { Platform } from 'react-native'
import { wait } from '@/core/wait'
import { noteFault } from '../harness/faults'
import { addOutput, type Output, removeOutput } from './audioOutput'

/** Media run five times as fast as they are. They go by ticks, so that a busy machine makes them skip nothing. */
const TICK_MS = 20
const TICK_SECONDS = 0.1
/** The length of a sound of the app's own, and of any whose head doesn't tell. */
const SHORT_SECONDS = 2
/** Whatever comes from the network runs out of data once, after a second. */
const STALL_AT_SECONDS = 1
const STALL_MS = 60
const SEEK_MS = 25
/** Questions within a second that a script may ask a player which runs. One in each frame would be sixty. */
const QUESTIONS = 25

const isAndroid = Platform.OS === 'android'

export type Source = number | string | { uri?: string }

async function read(uri: string): Promise<Buffer> {
  if (uri.startsWith('file:')) return Buffer.from(await new File(uri).bytes())
  const answer = await fetch(uri)
  if (!answer.ok) throw new Error(`Response code: ${answer.status}`)
  return Buffer.from(await answer.arrayBuffer())
}

const uriOf = (source: Source) => (typeof source === 'object' ? (source.uri ?? '') : String(source))

/** Fetches the real file, so that a wrong address fails as it does on a phone. */
async function lengthOf(source: Source): Promise<number> {
  await wait(TICK_MS)
  if (typeof source === 'number') return SHORT_SECONDS
  const bytes = await read(uriOf(source))
  if (bytes.length === 0) throw new Error('The file is empty')
  if (bytes.toString('latin1', 0, 7) === '#EXTM3U')
    return [...bytes.toString().matchAll(/#EXTINF:([\d.]+)/g)].reduce(
      (sum, [, part]) => sum + Number(part),
      0,
    )
  const head = bytes.indexOf('mvhd')
  return head < 0 ? SHORT_SECONDS : bytes.readUInt32BE(head + 20) / bytes.readUInt32BE(head + 16)
}

export type PlaybackEvent = 'state' | 'playing' | 'time' | 'seeked' | 'end'
type Listener = (event: never) => void
type State = 'empty' | 'loading' | 'ready' | 'ended' | 'failed'

/** What the players of sound and film have in common: a decoder, and the shared object that stands for it. */
export abstract class Playback implements Output {
  /** All that hold a decoder. */
  static readonly alive = new Set<Playback>()

  loop = false
  volume = 1
  protected isMuted = false
  protected failure = ''
  protected time = 0
  protected length = 0
  /** Asked to play, and not stopped since. */
  protected isWanted = false
  private speed = 1
  protected stage: State = 'empty'
  /** There is no data for the place where it is. */
  private isWaiting = false
  private willStall = false
  private loads = 0
  private moves = 0
  private questions: number[] = []
  private ticker?: ReturnType<typeof setInterval>
  private listeners = new Map<string, Set<Listener>>()

  constructor() {
    Playback.alive.add(this)
    addOutput(this)
  }

  abstract readonly kind: Output['kind']
  abstract readonly name: string
  protected abstract tell(event: PlaybackEvent): void

  protected get state(): State {
    return this.stage === 'ready' && this.isWaiting ? 'loading' : this.stage
  }

  get playbackRate() {
    return this.speed
  }
  set playbackRate(rate) {
    this.speed = rate
    this.rated()
  }
  protected rated() {}

  get muted() {
    return this.isMuted
  }
  set muted(muted) {
    this.isMuted = muted
  }

  get isHeard() {
    return this.isRunning && !this.muted && this.volume > 0
  }
  protected get isRunning() {
    return this.ticker !== undefined
  }

  /** The system does it, not the app. */
  halt() {
    this.isWanted = false
    this.move()
  }
  goOn() {
    this.isWanted = true
    this.move()
  }

  get playing() {
    this.check()
    return this.isRunning
  }
  play() {
    this.check()
    this.goOn()
  }
  pause() {
    this.check()
    this.halt()
  }

  addListener(name: string, listener: Listener) {
    const listeners = this.listeners.get(name) ?? new Set()
    this.listeners.set(name, listeners.add(listener))
    return { remove: () => void listeners.delete(listener) }
  }

  release() {
    Playback.alive.delete(this)
    removeOutput(this)
    clearInterval(this.ticker)
    this.ticker = undefined
    this.loads += 1
    this.listeners.clear()
  }

  protected check() {
    if (!Playback.alive.has(this)) throw new Error('Cannot use shared object that was already released')
  }

  /** AudioModule.kt:1206, VideoModule.kt:107: on Android the script stands still until the thread that draws answers. */
  protected ask() {
    this.check()
    if (!isAndroid || !this.isRunning) return
    const now = Date.now()
    this.questions = [...this.questions.filter((at) => now - at < 1000), now]
    if (this.questions.length > QUESTIONS)
      noteFault(
        `${this.name} is asked more than ${QUESTIONS} times in a second, and each time the script waits`,
      )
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
    this.isWaiting = false
    this.willStall = source !== null && uriOf(source).startsWith('http')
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

  /** Android is there at once and waits for data; iOS stays where it is until the data are there. */
  protected async seek(seconds: number) {
    this.check()
    if (!Number.isFinite(seconds)) throw new Error(`Cannot seek to ${seconds}`)
    const [load, move] = [this.loads, ++this.moves]
    const land = () => {
      this.time = Math.max(0, this.length ? Math.min(seconds, this.length) : seconds)
      if (this.stage === 'ended') this.enter('ready')
    }
    if (isAndroid) {
      land()
      return this.waitForData(SEEK_MS)
    }
    await wait(SEEK_MS)
    if (load !== this.loads || move !== this.moves || !Playback.alive.has(this)) return
    land()
    // The data came with it, also for a film that was waiting for some.
    if (this.isWaiting) {
      this.isWaiting = false
      this.enter(this.stage)
    }
    this.tell('seeked')
  }

  private async waitForData(ms: number) {
    if (this.stage !== 'ready') return
    const [load, move] = [this.loads, ++this.moves]
    this.isWaiting = true
    this.enter('ready')
    await wait(ms)
    if (load !== this.loads || move !== this.moves) return
    this.isWaiting = false
    this.enter('ready')
  }

  private enter(stage: State) {
    this.stage = stage
    this.tell('state')
    this.move()
  }

  private move() {
    const runs = this.isWanted && this.state === 'ready'
    if (runs === this.isRunning) return
    clearInterval(this.ticker)
    this.ticker = runs ? setInterval(() => this.tick(), TICK_MS) : undefined
    this.tell('playing')
  }

  private tick() {
    this.time = Math.min(this.length, this.time + TICK_SECONDS * this.speed)
    if (this.time < this.length) {
      if (!this.willStall || this.time < STALL_AT_SECONDS) return this.tell('time')
      this.willStall = false
      return void this.waitForData(STALL_MS)
    }
    if (this.loop) this.time = 0
    else {
      // Android's player still wants to play: a seek sets it going again.
      if (!isAndroid) this.isWanted = false
      this.enter('ended')
    }
    this.tell('end')
  }
}
