import { AuthEvents, DramaEvents, LessonEvents, OnboardingEvents } from '@/core/analyticsEvents'
import { buildEnv, getAppEnvironment, shouldSendMetaAppEvents } from '@/core/buildEnv'
import { LoggerService } from '@/core/loggerService'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import type { AnalyticsProperties } from '@/platform/analytics/types'
import { getAppEventsSdk } from '@/platform/appEvents'
import type { AppEventParameters, AppEventsSdk } from '@/platform/appEvents/types'

const CATEGORY = 'MetaAppEventsService'
const MARK_PREFIX = 'meta-app-events:sent:'

const MILESTONES: Record<string, string> = {
  [OnboardingEvents.ONBOARDING_COMPLETE]: 'onboarding_complete',
  [LessonEvents.LESSON_COMPLETE]: 'lesson_complete',
  [DramaEvents.EPISODE_COMPLETE]: 'drama_complete',
}

function sanitizeMetaParam(value: unknown): string | number | undefined {
  if (typeof value === 'string') return value.trim() || undefined
  if (typeof value === 'number') return Number.isFinite(value) ? value : undefined
  if (typeof value === 'boolean') return String(value)
  if (!Array.isArray(value)) return undefined
  const elements = value.filter((element) => ['string', 'number', 'boolean'].includes(typeof element))
  return elements.map(String).join(',') || undefined
}

export function buildMetaParams(name: string, properties: AnalyticsProperties = {}): AppEventParameters {
  const params: AppEventParameters = { app_environment: getAppEnvironment(), meta_event_name: name }
  for (const [key, value] of Object.entries(properties)) {
    const sanitized = sanitizeMetaParam(value)
    if (sanitized !== undefined) params[key] = sanitized
  }
  return params
}

const filledText = (value: unknown) => (typeof value === 'string' && value.trim() ? value : undefined)

/** Forwards four milestones to the social network's event counter, when the build has its settings. */
class MetaAppEventsServiceClass {
  private initializePromise: Promise<boolean> | null = null
  private isInitialized = false
  private loggedMissingNativeModule = false

  canSendEvents(): boolean {
    return shouldSendMetaAppEvents() && Boolean(buildEnv.metaAppId && buildEnv.metaClientToken)
  }

  async initialize(): Promise<boolean> {
    if (!this.canSendEvents()) return false
    if (this.isInitialized) return true
    this.initializePromise ??= this.start()
    return this.initializePromise
  }

  private async start(): Promise<boolean> {
    const sdk = this.getNativeModules()
    if (!sdk) return false
    try {
      await sdk.start({
        appId: buildEnv.metaAppId,
        clientToken: buildEnv.metaClientToken,
        appName: 'Zuvo AI',
      })
      this.isInitialized = true
      LoggerService.info(CATEGORY, 'Meta App Events initialized', { appEnvironment: getAppEnvironment() })
      return true
    } catch (error) {
      this.initializePromise = null
      LoggerService.warn(CATEGORY, 'Failed to initialize Meta SDK', { error })
      return false
    }
  }

  getNativeModules(): AppEventsSdk | null {
    const sdk = getAppEventsSdk()
    if (!sdk && !this.loggedMissingNativeModule) {
      this.loggedMissingNativeModule = true
      LoggerService.info(
        CATEGORY,
        'Meta native module unavailable; skipping app events until the dev client is rebuilt',
      )
    }
    return sdk
  }

  capturePostHogEvent(event: string, properties?: AnalyticsProperties): void {
    if (event === AuthEvents.SIGNUP_GATE_COMPLETE) {
      this.captureCompleteRegistration(properties)
      return
    }
    const name = Object.hasOwn(MILESTONES, event) ? MILESTONES[event] : undefined
    if (name) void this.logCustomEvent(name, { ...properties, posthog_event_name: event })
  }

  captureCompleteRegistration(properties: AnalyticsProperties = {}): void {
    if (!this.canSendEvents() || properties.signup_result === 'signed_in_existing') return
    const constants = this.getNativeModules()?.constants
    if (!getAppEventsSdk()) return
    const name = constants?.completedRegistration ?? 'fb_mobile_complete_registration'
    const method = filledText(properties.signup_method)
    const userId = filledText(properties.user_id)
    const params = buildMetaParams('complete_registration', properties)
    params.posthog_event_name = AuthEvents.SIGNUP_GATE_COMPLETE
    if (method) params[constants?.registrationMethod ?? 'fb_registration_method'] = method
    if (!userId) {
      void this.logEvent(name, params)
      return
    }
    void this.logDedupedEvent(`complete_registration:${userId}`, async () => {
      await getAppEventsSdk()?.log(name, 0, params)
    })
  }

  logCustomEvent(name: string, properties?: AnalyticsProperties): Promise<void> {
    return this.logEvent(name, buildMetaParams(name, properties))
  }

  async logEvent(name: string, params: AppEventParameters): Promise<void> {
    try {
      if (await this.initialize()) await getAppEventsSdk()?.log(name, 0, params)
    } catch (error) {
      LoggerService.warn(CATEGORY, 'Failed to log Meta event', { eventName: name, error })
    }
  }

  async logDedupedEvent(dedupeKey: string, send: () => Promise<void>): Promise<void> {
    try {
      if (!(await this.initialize())) return
      const store = MMKVStorageService.getMMKVStorage()
      const mark = MARK_PREFIX + dedupeKey
      if (store.getString(mark) === '1') return
      await send()
      store.set(mark, '1')
    } catch (error) {
      LoggerService.warn(CATEGORY, 'Failed to log deduped Meta event', { dedupeKey, error })
    }
  }
}

export const MetaAppEventsService = new MetaAppEventsServiceClass()
