/**
 * Every setting that is fixed when the app is built. `EXPO_PUBLIC_…` names are replaced by their values in the
 * bundle, so each must be written out in full, and none may hold a secret that a user must not read.
 * Only those of the test tools stand elsewhere, in `src/qa/services/qaSettings.ts`.
 */
const text = (value: string | undefined) => value?.trim() ?? ''

export const buildEnv = {
  /** "development", "e2e", "staging" or "production". */
  appEnvironment: text(process.env.EXPO_PUBLIC_APP_ENV).toLowerCase(),

  /** Address of the backend for phones. A browser takes the address it was loaded from. */
  supabaseUrl: text(process.env.EXPO_PUBLIC_SUPABASE_URL),
  /** Address of the backend for browsers, only when another server than the backend serves the app. */
  webSupabaseUrl: text(process.env.EXPO_PUBLIC_WEB_SUPABASE_URL),
  /** The backend project's public client key, and a second one for when the first is empty. */
  supabaseAnonKey: text(process.env.EXPO_PUBLIC_SUPABASE_ANON_KEY),
  supabaseFallbackAnonKey: text(process.env.EXPO_PUBLIC_SUPABASE_FALLBACK_ANON_KEY),
  /** Origin that serves every public file as <base>/<bucket>/<path>; empty: the backend itself. */
  assetBaseUrl: text(process.env.EXPO_PUBLIC_ASSET_BASE_URL),
  /** Origin of the drama streams; empty: the backend itself. */
  streamBaseUrl: text(process.env.EXPO_PUBLIC_STREAM_BASE_URL),
  /** "host": a clip's id names a video at the outside host. Empty: a film in the backend's storage. */
  clipSource: text(process.env.EXPO_PUBLIC_CLIP_SOURCE),

  /** 17 to 32 characters that encrypt the stores on phones. Never change it between releases. */
  storeEncryptionKey: text(process.env.EXPO_PUBLIC_STORE_ENCRYPTION_KEY),

  /** Sign-in with Google: client ids of the web (for the identity token) and of iOS. */
  googleWebClientId: text(process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID),
  googleIosClientId: text(process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID),

  /** Pages outside the app. The booking page serves while the backend's `app_settings` name none. */
  privacyPolicyUrl: text(process.env.EXPO_PUBLIC_PRIVACY_POLICY_URL),
  termsOfServiceUrl: text(process.env.EXPO_PUBLIC_TERMS_OF_SERVICE_URL),
  communityInviteUrl: text(process.env.EXPO_PUBLIC_COMMUNITY_INVITE_URL),
  interviewBookingUrl: text(process.env.EXPO_PUBLIC_INTERVIEW_BOOKING_URL),

  /** The app's page in the App Store. Until it is set, no iPhone is made to update there. */
  appStoreUrl: text(process.env.EXPO_PUBLIC_APP_STORE_URL),

  /** The app's project at the push provider; without it no push token is asked for. */
  pushProjectId: text(process.env.EXPO_PUBLIC_PUSH_PROJECT_ID),

  /** Voices of spoken lines; empty: the one that the backend takes by itself. */
  ttsDefaultVoiceId: text(process.env.EXPO_PUBLIC_TTS_DEFAULT_VOICE_ID),
  ttsRovizuraVoiceId: text(process.env.EXPO_PUBLIC_TTS_ROVIZURA_VOICE_ID),

  /** Crash reporter, product analytics and app events stay silent, and unloaded, without these. */
  sentryDsn: text(process.env.EXPO_PUBLIC_SENTRY_DSN),
  postHogKey: text(process.env.EXPO_PUBLIC_POSTHOG_KEY),
  postHogHost: text(process.env.EXPO_PUBLIC_POSTHOG_HOST),
  metaAppId: text(process.env.EXPO_PUBLIC_META_APP_ID),
  metaClientToken: text(process.env.EXPO_PUBLIC_META_CLIENT_TOKEN),

  /** Switches: "1", "true", "yes" and "on" mean on. */
  qaDisableNonDeterministicUi: text(process.env.EXPO_PUBLIC_QA_DISABLE_NON_DETERMINISTIC_UI),
  qaDebugSurface: text(process.env.EXPO_PUBLIC_QA_DEBUG_SURFACE),
  qaVerboseLogging: text(process.env.EXPO_PUBLIC_QA_VERBOSE_LOGGING),
  captureProgressFlowAnalytics: text(process.env.EXPO_PUBLIC_CAPTURE_PROGRESS_FLOW_ANALYTICS),
  sendMetaAppEvents: text(process.env.EXPO_PUBLIC_SEND_META_APP_EVENTS),
  promptMetaAppTrackingTransparency: text(process.env.EXPO_PUBLIC_PROMPT_META_APP_TRACKING_TRANSPARENCY),
} as const

export type AppEnvironment = 'production' | 'staging' | 'e2e' | 'development' | 'unknown'

const APP_ENVIRONMENTS: readonly string[] = ['production', 'staging', 'e2e', 'development']
const ON = ['1', 'true', 'yes', 'on']
const isOn = (setting: string) => ON.includes(setting.toLowerCase())

export function getAppEnvironment(): AppEnvironment {
  const name = buildEnv.appEnvironment || (__DEV__ ? 'development' : 'production')
  return APP_ENVIRONMENTS.includes(name) ? (name as AppEnvironment) : 'unknown'
}

export const isE2EEnvironment = () => getAppEnvironment() === 'e2e'
export const isQAHarnessEnabled = isE2EEnvironment
export const isQADebugSurfaceEnabled = () => isQAHarnessEnabled() && isOn(buildEnv.qaDebugSurface)
export const shouldDisableNonDeterministicUi = () =>
  isE2EEnvironment() || (isQAHarnessEnabled() && isOn(buildEnv.qaDisableNonDeterministicUi))
export const shouldDisableSurveyUi = shouldDisableNonDeterministicUi
export const isVerboseLoggingEnabled = () => isQAHarnessEnabled() && isOn(buildEnv.qaVerboseLogging)
export const shouldCaptureProgressFlowAnalytics = () => isOn(buildEnv.captureProgressFlowAnalytics)
export const shouldSendMetaAppEvents = () =>
  getAppEnvironment() === 'production' || isOn(buildEnv.sendMetaAppEvents)
export const shouldPromptForMetaAppTrackingTransparency = () =>
  shouldSendMetaAppEvents() && isOn(buildEnv.promptMetaAppTrackingTransparency)
