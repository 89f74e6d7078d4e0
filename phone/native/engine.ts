import { AppState, Dimensions } from 'react-native'

/** A phone's JavaScript engine, where it differs from Node, and the facts that the preset leaves open. */
const engine = globalThis as unknown as Record<string, unknown> & { nodeFetch: typeof fetch }

for (const name of ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'])
  Reflect.deleteProperty(Intl, name)
for (const name of ['crypto', 'BroadcastChannel', 'CustomEvent', 'localStorage', 'sessionStorage'])
  Reflect.deleteProperty(engine, name)

/** How many are waiting for their answer. */
export const connection = { requests: 0 }

const phoneFetch: typeof fetch = async (address, request) => {
  // Nothing but the backend can be reached.
  if (!String(address).startsWith(process.env.EXPO_PUBLIC_SUPABASE_URL!))
    throw new TypeError('Network request failed')
  connection.requests += 1
  return engine.nodeFetch(String(address), request).finally(() => {
    connection.requests -= 1
  })
}
Object.defineProperty(engine, 'fetch', { value: phoneFetch })

const FRAME_MS = 16
performance.now = Date.now
engine.requestAnimationFrame = (draw: (now: number) => void) => setTimeout(() => draw(Date.now()), FRAME_MS)
// The app runs by itself, in real time.
engine.IS_REACT_ACT_ENVIRONMENT = false
process.env.RNTL_SKIP_AUTO_CLEANUP = 'true'

const size = { width: 393, height: 852, scale: 3, fontScale: 1 }
Dimensions.set({ window: size, screen: size })
AppState.currentState = 'active'
