import {
  type BrowserContext,
  type BrowserContextOptions,
  test as base,
  expect,
  type Page,
  type Route,
} from '@playwright/test'
import { anonKey, qaBootstrapSecret } from '../backend/settings'
import { Clock } from './clock'

/**
 * Who opens the app:
 * - "learner" (default): signed in, onboarding completed, a level set
 * - "midway": an anonymous account in the middle of onboarding
 * - "stranger": an empty device
 */
type Person = 'learner' | 'midway' | 'stranger'
type Session = { access_token: string; refresh_token: string; user: { id: string; email?: string } }

const backendPaths = /\/(rest|auth|functions|storage)\/v1\//

/** The app has fetched ahead what it would else fetch screen by screen. */
export const allScreens = (page: Page) =>
  page.waitForFunction(() => performance.getEntriesByName('all screens fetched').length > 0)

/** Cuts, slows and fails the way to the backend; the app itself stays loaded. */
class Network {
  constructor(private readonly page: Page) {}

  /** Learners have what the app fetches ahead before they lose their connection. */
  async cut() {
    await allScreens(this.page)
    await this.page.context().setOffline(true)
  }
  restore = () => this.page.context().setOffline(false)

  async slow(ms: number, path: RegExp = backendPaths) {
    await this.page.route(path, async (route) => {
      await new Promise((resolve) => setTimeout(resolve, ms))
      await route.fallback()
    })
  }

  /** Lets the next `times` calls to each matching address fail. */
  async failEach(times = 1, path: RegExp = backendPaths, answer?: { status: number; json?: unknown }) {
    const seen = new Map<string, number>()
    await this.page.route(path, async (route: Route) => {
      const { pathname } = new URL(route.request().url())
      const key = `${route.request().method()} ${pathname}`
      const count = seen.get(key) ?? 0
      seen.set(key, count + 1)
      if (count >= times || route.request().method() === 'OPTIONS') return route.fallback()
      return answer ? route.fulfill(answer) : route.abort('connectionfailed')
    })
  }
}

async function call(baseURL: string, path: string, body: unknown, headers: Record<string, string> = {}) {
  const answer = await fetch(`${baseURL}${path}`, {
    method: 'POST',
    headers: {
      'content-type': 'application/json',
      apikey: anonKey,
      authorization: `Bearer ${anonKey}`,
      ...headers,
    },
    body: JSON.stringify(body),
  })
  if (!answer.ok) throw new Error(`${path} answered ${answer.status}: ${await answer.text()}`)
  return answer.json()
}

let accounts = 0
export const newEmail = (name = 'learner') =>
  `${name}-${process.pid}-${Date.now()}-${accounts++}@test.example`

export async function learnerSession(baseURL: string): Promise<Session> {
  const { session } = await call(
    baseURL,
    '/functions/v1/qa-bootstrap-session',
    { persona: 'learner', userEmail: newEmail() },
    { 'x-qa-bootstrap-secret': qaBootstrapSecret },
  )
  return session
}

const sessionKey = 'supabase-auth/sb-127-auth-token'

/** For scripts without fixtures: the page belongs to a learner from its first load on. */
export async function signInLearner(page: Page, baseURL: string, given?: Session) {
  const session = given ?? (await learnerSession(baseURL))
  await page.addInitScript(skipCommunityCard)
  await page.addInitScript(markLibraryVisited)
  await page.addInitScript(
    ([key, value]) => localStorage.setItem(key!, value!),
    [sessionKey, `s:${JSON.stringify(session)}`],
  )
}

const midwayRecord = {
  phase: 'pre_course',
  preCourseStep: 4,
  displayName: 'Mina',
  completeOnboardingAfterLogin: false,
  formData: { displayName: 'Mina' },
}

function hideTouchShield() {
  const sheet = new CSSStyleSheet()
  sheet.replaceSync('[data-testid="touch-shield"] { display: none }')
  document.adoptedStyleSheets.push(sheet)
}

function markCallBannerSeen() {
  if (location.protocol === 'http:')
    localStorage.setItem('dede-vu-storage/zuvo.chat.fake_incoming_call_seen', 's:true')
}

function markLibraryVisited() {
  if (location.protocol === 'http:') localStorage.setItem('async/library_first_visit_shown', 's:true')
}

/** On whichever day a test plays, the community's card has been shown already. */
function skipCommunityCard() {
  const { getItem } = Storage.prototype
  Storage.prototype.getItem = function (key) {
    return key.includes('daily_popup_shown') ? `s:${new Date().toDateString()}` : getItem.call(this, key)
  }
}

/**
 * A sheet that closes takes a step back in the tab's history. A visit that begins in the same moment is ended by it,
 * so it begins once more.
 */
function visitAgainWhenEnded(page: Page) {
  const goto = page.goto.bind(page)
  const reload = page.reload.bind(page)
  const twice = <T>(visit: () => Promise<T>) =>
    visit().catch((error: Error) => {
      if (error.message.includes('ERR_ABORTED')) return visit()
      throw error
    })
  page.goto = (...visit) => twice(() => goto(...visit))
  page.reload = (...visit) => twice(() => reload(...visit))
}

const MINUTE_MS = 60_000
const DAY_MS = 24 * 60 * MINUTE_MS
/** In UTC: midnight in Seoul, where the tests' browsers are, and in the two places of the streak's test. */
const midnights = [15, 10].map((hour) => hour * 60 * MINUTE_MS)

export const test = base.extend<{
  person: Person
  wholeDay: undefined
  session: Session | null
  network: Network
  clock: Clock
  /** Another device: it has a clock of its own, and is pressed as fast as the first one. */
  openDevice: (options?: BrowserContextOptions) => Promise<{ page: Page; clock: Clock }>
  /** A test presses faster than anybody, so what ignores the second tap of a double tap is off unless asked for. */
  touchShield: boolean
  /** The banner that rings on a device's first visit to a chat room, over its header. Off unless asked for. */
  firstCallBanner: boolean
  /** The sheet over the library on a device's first visit. Off unless asked for. */
  libraryFirstVisit: boolean
  /** The card over the first practice of a day. */
  communityCard: boolean
  pageErrors: string[]
}>({
  person: ['learner', { option: true }],

  /** Much is said of "today", so no test begins when a day is about to end. */
  wholeDay: [
    async ({ browserName: _ }, use) => {
      const left = Math.min(...midnights.map((at) => (DAY_MS + at - (Date.now() % DAY_MS)) % DAY_MS))
      if (left < 2 * MINUTE_MS) await new Promise((resolve) => setTimeout(resolve, left))
      await use(undefined)
    },
    { auto: true, timeout: 3 * MINUTE_MS },
  ],

  touchShield: [false, { option: true }],

  firstCallBanner: [false, { option: true }],

  libraryFirstVisit: [false, { option: true }],

  communityCard: [false, { option: true }],

  context: async ({ context, touchShield, firstCallBanner, libraryFirstVisit, communityCard }, use) => {
    if (!firstCallBanner) await context.addInitScript(markCallBannerSeen)
    if (!libraryFirstVisit) await context.addInitScript(markLibraryVisited)
    if (!touchShield) await context.addInitScript(hideTouchShield)
    if (!communityCard) await context.addInitScript(skipCommunityCard)
    await use(context)
  },

  clock: async ({ context, baseURL }, use) => {
    const clock = new Clock(context, baseURL!)
    await clock.install()
    await use(clock)
  },

  openDevice: async ({ browser, baseURL }, use) => {
    const contexts: BrowserContext[] = []
    await use(async (options) => {
      const context = await browser.newContext({ baseURL, ...options })
      contexts.push(context)
      await context.addInitScript(hideTouchShield)
      const clock = new Clock(context, baseURL!)
      await clock.install()
      return { page: await context.newPage(), clock }
    })
    for (const context of contexts) await context.close()
  },

  session: async ({ person, baseURL }, use) => {
    if (person === 'stranger') return use(null)
    await use(
      person === 'learner' ? await learnerSession(baseURL!) : await call(baseURL!, '/auth/v1/signup', {}),
    )
  },

  page: async ({ page, person, session }, use) => {
    const entries: Record<string, string> = {}
    if (session) entries[sessionKey] = `s:${JSON.stringify(session)}`
    if (person === 'midway')
      entries['dede-vu-storage/auth-onboarding-session-v2'] = `s:${JSON.stringify(midwayRecord)}`
    // Only the first page of a test starts from this; later reloads find what the app has stored.
    await page.addInitScript((given) => {
      if (localStorage.getItem('test-device-prepared')) return
      localStorage.setItem('test-device-prepared', 'yes')
      for (const [key, value] of Object.entries(given)) localStorage.setItem(key, value)
    }, entries)
    visitAgainWhenEnded(page)
    await use(page)
  },

  network: async ({ page }, use) => use(new Network(page)),

  /** What the page has thrown; a test that ends with something in it fails. */
  pageErrors: [
    async ({ page }, use) => {
      const errors: string[] = []
      page.on('pageerror', (error) => errors.push(error.stack ?? error.message))
      await use(errors)
      expect(errors, 'errors thrown in the page').toEqual([])
    },
    { auto: true },
  ],
})

export { expect }
