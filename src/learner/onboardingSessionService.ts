import { isRecord } from '@/core/isRecord'
import { LoggerService } from '@/core/loggerService'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import { absent, anything, either, mapOf, oneOf, row, text } from '@/core/schema'
import { newOnboardingSession } from './newOnboardingSession'
import type { OnboardingContinuation, OnboardingSession } from './onboardingTypes'
import { migrateSceneIdentity } from './services/sceneIdentity'

const KEY = 'auth-onboarding-session-v2'
const CATEGORY = 'OnboardingSessionService'
/** For this long after onboarding has opened the first content, nobody else opens it again. */
const LAUNCH_MS = 15_000

const anyParams = mapOf(anything)
const PlaceSchema = either(
  either(
    row({
      screen: oneOf(['Course', 'Story']),
      params: absent(row({ screen: text, params: absent(anyParams) })),
    }),
    row({ screen: oneOf(['DramaEpisode']), params: row({ dramaId: text, episodeId: absent(text) }) }),
  ),
  row({ screen: oneOf(['Me', 'Library', 'Explore', 'Chat']), params: absent(anyParams) }),
)
const ContinuationSchema = either(
  row({ type: oneOf(['auth_route']), params: PlaceSchema }),
  either(
    row({ type: oneOf(['lesson_content']), params: row({ lessonId: text }) }),
    row({ type: oneOf(['course_item']), params: row({ courseId: text, courseItemId: text }) }),
  ),
)

function toContinuation(value: unknown): OnboardingContinuation | null {
  const result = ContinuationSchema.safeParse(value)
  return result.success ? result.data : null
}

const textOrNull = (value: unknown) => (typeof value === 'string' ? value : null)

/** A stored session may come from an older release, or be damaged: what can't be used takes its default. */
function parseSession(text: string): OnboardingSession {
  const stored: unknown = JSON.parse(text)
  if (!isRecord(stored)) return newOnboardingSession()
  const { phase, preCourseStep, formData } = stored
  return {
    ...newOnboardingSession(),
    ...stored,
    phase: phase === 'awaiting_signup' ? phase : 'pre_course',
    preCourseStep: typeof preCourseStep === 'number' && Number.isFinite(preCourseStep) ? preCourseStep : 1,
    displayName: textOrNull(stored.displayName) ?? undefined,
    metCharacter: textOrNull(stored.metCharacter) ?? undefined,
    pendingContinuation: toContinuation(stored.pendingContinuation),
    backgroundContinuation: toContinuation(stored.backgroundContinuation),
    formData: isRecord(formData) ? formData : {},
  }
}

class OnboardingSessionServiceClass {
  /** The launch written by this run of the app. After a restart nothing is running any more. */
  private launchedAtMs: number | null = null
  private lastWrite: Promise<unknown> = Promise.resolve()

  /** Never fails: what is missing or unreadable counts as a learner who has not begun. */
  async getSession(): Promise<OnboardingSession> {
    try {
      const text = await MMKVStorageService.getItem(KEY)
      if (!text) return newOnboardingSession()
      const session = parseSession(text)
      const pendingContinuation = await migrateSceneIdentity(session.pendingContinuation)
      const backgroundContinuation = await migrateSceneIdentity(session.backgroundContinuation)
      const isUnchanged =
        pendingContinuation === session.pendingContinuation &&
        backgroundContinuation === session.backgroundContinuation
      if (isUnchanged) return session

      const migrated = { ...session, pendingContinuation, backgroundContinuation }
      // Whatever was written while the scenes were looked up is newer.
      if ((await MMKVStorageService.getItem(KEY)) === text) await this.setSession(migrated)
      return migrated
    } catch (error) {
      LoggerService.warn(CATEGORY, 'Stored onboarding session is unreadable', { error })
      return newOnboardingSession()
    }
  }

  async setSession(session: OnboardingSession): Promise<void> {
    await MMKVStorageService.setItem(KEY, JSON.stringify(session))
  }

  /** Merges a patch into the session. Answers in `formData` are added to, never removed. */
  updateSession(patch: Partial<OnboardingSession>): Promise<OnboardingSession> {
    if (patch.activeContentLaunchAtMs !== undefined) this.launchedAtMs = patch.activeContentLaunchAtMs
    return this.inOrder(async () => {
      const current = await this.getSession()
      const given = Object.fromEntries(Object.entries(patch).filter(([, value]) => value !== undefined))
      const session: OnboardingSession = {
        ...current,
        ...given,
        formData: { ...current.formData, ...patch.formData },
      }
      await this.setSession(session)
      return session
    })
  }

  reset(): Promise<void> {
    this.launchedAtMs = null
    return this.inOrder(() => MMKVStorageService.removeItem(KEY))
  }

  /** Whether onboarding has opened the first content a moment ago, in this run of the app. */
  isContentRunning(nowMs = Date.now()): boolean {
    const age = this.launchedAtMs === null ? -1 : nowMs - this.launchedAtMs
    return age >= 0 && age < LAUNCH_MS
  }

  /** Two updates at once would each write what the other had not yet changed. */
  private inOrder<T>(write: () => Promise<T>): Promise<T> {
    const result = this.lastWrite.then(write)
    this.lastWrite = result.catch(() => undefined)
    return result
  }
}

export const OnboardingSessionService = new OnboardingSessionServiceClass()
