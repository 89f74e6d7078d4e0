import { Dimensions } from 'react-native'
import './lifecycle'
import { connection, fetchModule } from './network'

export { connection }

/** A phone's JavaScript engine, where it differs from Node, and the facts that the preset leaves open. */
const engine = globalThis as unknown as Record<string, unknown> & { expo: { modules: object } }

const lacking: [holder: object, names: string[]][] = [
  [Array, ['fromAsync']],
  [Array.prototype, ['toSorted']],
  [Object.getPrototypeOf(Int8Array.prototype), ['toReversed', 'toSorted', 'with']],
  [Promise, ['try', 'withResolvers']],
  [RegExp, ['escape']],
  [Intl, ['DisplayNames', 'DurationFormat', 'ListFormat', 'Locale', 'PluralRules']],
  [Intl, ['RelativeTimeFormat', 'Segmenter']],
  [engine, ['crypto', 'BroadcastChannel', 'MessageChannel', 'WebAssembly', 'localStorage', 'sessionStorage']],
]
for (const [holder, names] of lacking) for (const name of names) Reflect.deleteProperty(holder, name)

// The real one, over the stand-in for what is native in it.
Object.assign(engine.expo.modules, { ExpoFetchModule: fetchModule })
Object.defineProperty(engine, 'fetch', { value: require('expo/src/winter/fetch/fetch').fetch })
const { Headers, Request, Response } = require('whatwg-fetch')
Object.assign(engine, { Headers, Request, Response })
// Events and what aborts a request are the framework's own there.
require('react-native/src/private/setup/setUpDOM').default()
const { AbortController } = require('react-native/src/private/webapis/dom/abort-api/AbortController')
const {
  AbortSignal_public: AbortSignal,
} = require('react-native/src/private/webapis/dom/abort-api/AbortSignal')
Object.assign(engine, { AbortController, AbortSignal })

const FRAME_MS = 16
performance.now = Date.now
// Fixed: the worklets' stand-in puts one without any pause in its place, and a frame would last a millisecond.
Object.defineProperty(engine, 'requestAnimationFrame', {
  get: () => (draw: (now: number) => void) => setTimeout(() => draw(Date.now()), FRAME_MS),
  set() {},
})
// The app runs by itself, in real time.
engine.IS_REACT_ACT_ENVIRONMENT = false

const size = { width: 393, height: 852, scale: 3, fontScale: 1 }
Dimensions.set({ window: size, screen: size })
