import type PostHog from 'posthog-react-native'
import { openStore } from '@/platform/keyValueStore'
import type { AnalyticsClient, AnalyticsOptions } from './types'

type Step = (client: PostHog) => void

/** Steps taken before the library is there. Undefined: analytics are off, nothing is kept. */
const MAX_WAITING = 200
let waiting: Step[] | undefined = []
let client: PostHog | undefined

function run(step: Step) {
  if (client) step(client)
  else if (waiting && waiting.length < MAX_WAITING) waiting.push(step)
}

/** The one analytics client. It answers at once and sends nothing until `startAnalytics` found a key. */
export const analytics: AnalyticsClient = {
  capture: (event, properties) => run((to) => to.capture(event, properties as never)),
  screen: (name, properties) => run((to) => void to.screen(name, properties as never)),
  identify: (userId, properties) => run((to) => to.identify(userId, properties as never)),
  reset: () => run((to) => to.reset()),
  flush: async () => {
    await client?.flush()
  },
  getFeatureFlag: (key) => client?.getFeatureFlag(key) as string | boolean | undefined,
}

export async function startAnalytics({ apiKey, host, enabled }: AnalyticsOptions): Promise<void> {
  if (client) return
  if (!apiKey || !enabled) {
    waiting = undefined
    return
  }
  try {
    const { default: Library } = await import('posthog-react-native')
    const store = openStore('dede-vu-analytics', { encrypted: true })
    client = new Library(apiKey, {
      host: host || undefined,
      captureAppLifecycleEvents: false,
      // A build records once it contains `posthog-react-native-session-replay`.
      enableSessionReplay: true,
      customStorage: {
        getItem: (key) => store.getString(key) ?? null,
        setItem: (key, value) => store.set(key, value),
      },
    })
    for (const step of waiting ?? []) step(client)
  } catch {
    // Without the library the app goes on unobserved.
  }
  waiting = undefined
}
