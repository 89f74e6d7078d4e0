import { NativeModule, SharedObject } from 'expo-modules-core'
import { Platform } from 'react-native'
import { wait } from '@/core/wait'
import { delayOf } from './slowness'

const isAndroid = Platform.OS === 'android'
const { nodeFetch } = globalThis as unknown as { nodeFetch: typeof fetch }

export const connection = {
  /** How many are waiting for their answer. */
  requests: 0,
  isUp: true,
  /** Answers break off after their first half. */
  breaksOff: false,
}

/* expo-network: NetworkModule.kt, NetworkModule.swift */

type NetworkState = { type: 'WIFI' | 'NONE'; isConnected: boolean; isInternetReachable: boolean }

const networkState = (): NetworkState => ({
  type: connection.isUp ? 'WIFI' : 'NONE',
  isConnected: connection.isUp,
  isInternetReachable: connection.isUp,
})

class Network extends NativeModule<{ onNetworkStateChanged: (state: NetworkState) => void }> {
  tell = () => this.emit('onNetworkStateChanged', networkState())
  /** iOS begins to watch with the first listener, and tells where things stand. Android tells changes alone. */
  startObserving() {
    if (!isAndroid) setTimeout(this.tell, 5)
  }
  async getNetworkStateAsync() {
    await wait(5)
    return networkState()
  }
}
export const networkModule = new Network()

/** Android waits a quarter of a second before it tells of a new connection, but not of a lost one. */
export function setConnected(isUp: boolean) {
  connection.isUp = isUp
  setTimeout(networkModule.tell, isAndroid && isUp ? 250 : 5)
}

/* expo/fetch: what carries the requests. The library's own script around it runs as it is. */

const OFFLINE = isAndroid
  ? 'Unable to resolve host: No address associated with hostname'
  : 'The Internet connection appears to be offline.'
const LOST = isAndroid ? 'unexpected end of stream' : 'The network connection was lost.'

type State = 'new' | 'received' | 'streaming' | 'completed' | 'failed'
type Events = Record<string, (value?: unknown) => void>
type Init = { method: string; headers: [string, string][] }

/** NativeResponse.kt, NativeResponse.swift */
class NativeResponse extends SharedObject<Events> {
  answer: Response | null = null
  bodyUsed = false
  private state: State = 'new'
  private error = ''
  private data = new Uint8Array()
  private waiting: ((state: State) => boolean)[] = []

  get status() {
    return this.answer?.status ?? -1
  }
  get statusText() {
    return this.answer?.statusText ?? ''
  }
  get url() {
    return this.answer?.url ?? ''
  }
  get redirected() {
    return false
  }
  get _rawHeaders() {
    return [...(this.answer?.headers ?? [])]
  }

  async startStreaming() {
    if (this.state === 'completed') return this.data
    if (this.state !== 'received') return null
    this.state = 'streaming'
    this.emit('didReceiveResponseData', this.data)
    return null
  }
  async cancelStreaming() {}

  async arrayBuffer() {
    await this.whole()
    return this.data.slice().buffer
  }
  async text() {
    await this.whole()
    return Buffer.from(this.data).toString()
  }

  /** ExpoFetchModule.kt:109, ExpoFetchModule.swift:67 */
  private async whole() {
    const state = await this.reach(isAndroid ? ['completed'] : ['completed', 'failed'])
    if (state === 'failed') throw this.failure()
  }

  reach(states: State[]) {
    return new Promise<State>((resolve) => {
      if (states.includes(this.state)) return resolve(this.state)
      this.waiting.push((state) => {
        if (states.includes(state)) resolve(state)
        return states.includes(state)
      })
    })
  }

  enter(state: State) {
    this.state = state
    this.waiting = this.waiting.filter((hear) => !hear(state))
  }

  take(part: Uint8Array) {
    if (this.state === 'streaming') this.emit('didReceiveResponseData', part)
    if (this.state === 'received') this.data = Buffer.concat([this.data, part])
  }

  fail(error: string) {
    if (this.state === 'completed' || this.state === 'failed') return
    this.error = error
    if (this.state === 'streaming') this.emit('didFailWithError', error)
    this.enter('failed')
    this.emit('readyForJSFinalization')
  }

  complete() {
    if (this.state === 'streaming') this.emit('didComplete')
    this.enter('completed')
    this.emit('readyForJSFinalization')
  }

  failure = () => new Error(this.error)
}

/** NativeRequest.kt, NativeRequest.swift */
class NativeRequest extends SharedObject<Events> {
  private isCancelled = false
  constructor(private readonly response: NativeResponse) {
    super()
  }

  async start(url: string, init: Init, body: Uint8Array | null) {
    void this.send(url, init, body)
    if ((await this.response.reach(['received', 'failed'])) === 'failed') throw this.response.failure()
  }

  cancel() {
    this.isCancelled = true
    this.response.fail('Fetch request has been canceled')
  }

  private async send(url: string, { method, headers }: Init, body: Uint8Array | null) {
    const { response } = this
    connection.requests += 1
    try {
      await wait(1)
      // Nothing but the backend can be reached.
      const isReachable = connection.isUp && url.startsWith(process.env.EXPO_PUBLIC_SUPABASE_URL!)
      if (!isReachable) return response.fail(OFFLINE)
      const answer = await nodeFetch(url, { method, headers, body: body as BodyInit | null })
      const bytes = new Uint8Array(await answer.arrayBuffer())
      await wait(delayOf('answer', `${method} ${new URL(url).pathname}`))
      if (this.isCancelled) return
      if (!connection.isUp) return response.fail(LOST)
      response.answer = answer
      response.enter('received')
      const half = Math.ceil(bytes.length / 2)
      response.take(bytes.subarray(0, half))
      await wait(1)
      const isWhole = connection.isUp && !connection.breaksOff && !this.isCancelled
      if (isWhole) response.take(bytes.subarray(half))
      else response.fail(LOST)
      // NativeResponse.kt:171: whoever waits there for the whole is given the half, as if it were all.
      if (isWhole || isAndroid) response.complete()
    } catch (error) {
      response.fail(String(error))
    } finally {
      connection.requests -= 1
    }
  }
}

export const fetchModule = { NativeRequest, NativeResponse }
