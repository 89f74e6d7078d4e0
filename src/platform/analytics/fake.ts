import type { AnalyticsClient, AnalyticsProperties, PersonProperties } from './types'

/** Keeps what would be sent: `jest.mock('@/platform/analytics', () => require('@/platform/analytics/fake'))`. */
export const recorded: {
  events: { event: string; properties?: AnalyticsProperties }[]
  screens: string[]
  identified: { userId: string; properties?: PersonProperties }[]
  flags: Record<string, string | boolean>
} = { events: [], screens: [], identified: [], flags: {} }

export const analytics: AnalyticsClient = {
  capture: (event, properties) => void recorded.events.push({ event, properties }),
  screen: (name) => void recorded.screens.push(name),
  identify: (userId, properties) => void recorded.identified.push({ userId, properties }),
  reset: () => {},
  flush: async () => {},
  getFeatureFlag: (key) => recorded.flags[key],
}

export const startAnalytics = async () => {}
