/** @jest-environment node */
import { startTestBackend, type TestBackend } from '@/core/testBackend'

jest.mock('@/platform/googleSignIn', () => jest.requireActual('@/platform/googleSignIn/fake'))

type Modules = {
  AuthStateManager: typeof import('@/learner/authStateManager').AuthStateManager
  AuthService: typeof import('@/learner/authService').AuthService
  OnboardingSessionService: typeof import('@/learner/onboardingSessionService').OnboardingSessionService
  registerSignInHandlers: typeof import('@/learner/signInHandlers').registerSignInHandlers
  googleSignInScript: typeof import('@/platform/googleSignIn/fake').googleSignInScript
  useAppStore: typeof import('@/core/useAppStore').useAppStore
  i18n: typeof import('@/core/i18n').i18n
  useCharacterStore: typeof import('@/characters/useCharacterStore').useCharacterStore
  saveProfileChanges: typeof import('@/learner/profileChanges').saveProfileChanges
}

let backend: TestBackend
let app: Modules
let stop: (() => void) | undefined

const stopRefreshing = () =>
  require('@/core/supabaseService').SupabaseService.getClient().auth.stopAutoRefresh()

/** The app as after a start: nothing in memory, everything on the device. */
function start() {
  stop?.()
  stopRefreshing()
  jest.resetModules()
  require('@/shell/signInSteps')
  app = {
    ...require('@/core/i18n'),
    ...require('@/core/useAppStore'),
    ...require('@/learner/onboardingSessionService'),
    ...require('@/platform/googleSignIn/fake'),
    ...require('@/learner/signInHandlers'),
    ...require('@/learner/authService'),
    ...require('@/learner/authStateManager'),
    ...require('@/characters/useCharacterStore'),
    ...require('@/learner/profileChanges'),
  }
  stop = app.AuthStateManager.subscribe(() => {})
}

async function until(what: string, isTrue: () => unknown) {
  for (let wait = 0; !isTrue(); wait += 20) {
    if (wait > 25_000) throw new Error(`Never came true: ${what}`)
    await new Promise((resolve) => setTimeout(resolve, 20))
  }
}

const state = () => app.AuthStateManager.getState()
const profile = () => app.useAppStore.getState().userProfile
const settled = () => until('the start ends', () => !state().isLoading)

const storedNames = () => Array.from({ length: localStorage.length }, (_, place) => localStorage.key(place))

/** What the outside provider answers next. */
async function chooseAccount(email: string) {
  const answer = await fetch(`${backend.url}/test-identity/token`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ email }),
  })
  app.googleSignInScript.next = { idToken: (await answer.json()).id_token }
}

async function signInAnonymously() {
  await app.AuthService.signInAnonymously()
  await until('an anonymous learner', () => state().user?.is_anonymous && profile())
  return state().user?.id
}

beforeAll(async () => {
  backend = await startTestBackend()
})
beforeEach(async () => {
  localStorage.clear()
  start()
  await settled()
})
afterEach(() => jest.restoreAllMocks())
afterAll(async () => {
  stop?.()
  stopRefreshing()
  await backend.stop()
})

test('a fresh install stays signed out; one with onboarding begun gets an account in its language', async () => {
  expect(state().user).toBeNull()

  await app.OnboardingSessionService.updateSession({ preCourseStep: 4 })
  start()
  await app.i18n.changeLanguage('ja')
  await until('a profile', profile)
  expect(state().user?.is_anonymous).toBe(true)
  expect(profile()?.native_language).toBe('ja')
})

test('linking keeps the learner, also when it is done twice', async () => {
  const id = await signInAnonymously()
  await chooseAccount('keeps@test.example')
  expect(await app.AuthService.linkIdentityWithGoogle()).toBe('linked')
  expect(await app.AuthService.linkIdentityWithGoogle()).toBe('linked')
  await until('an identified learner', () => state().user?.is_anonymous === false)
  expect(state().user?.id).toBe(id)
})

test('an identity with an account of its own leads into that account and to its profile', async () => {
  await chooseAccount('owner@test.example')
  await app.AuthService.signInWithGoogle()
  await until("the owner's profile", profile)
  const owner = profile()?.id
  await app.AuthService.signOut()
  await until('the sign-out', () => !state().user && !profile())

  const anonymous = await signInAnonymously()
  const seen = new Set<string | undefined>()
  const stopWatching = app.useAppStore.subscribe(({ userProfile, user }) => {
    if (userProfile) seen.add(`${user?.id === userProfile.id}`)
  })
  await chooseAccount('owner@test.example')
  expect(await app.AuthService.linkIdentityWithGoogle()).toBe('signed_in_existing')
  await until("the owner's profile again", () => profile()?.id === owner)
  stopWatching()
  expect(anonymous).not.toBe(owner)
  expect([...seen]).toEqual(['true'])
})

test.each([
  ['never answered takes the answers given here', false],
  ['was there before keeps its own profile', true],
])('an account that %s', async (_, hasAnswered) => {
  const email = `answers-${hasAnswered}@test.example`
  const { finishOnboarding } = require('./services/finishOnboarding')
  const answer = (koreanLevel: string, displayName: string) =>
    app.OnboardingSessionService.updateSession({
      displayName,
      formData: { koreanLevel, motivation: 'kpop' },
    })
  await chooseAccount(email)
  await app.AuthService.signInWithGoogle()
  await until('the profile', profile)
  if (hasAnswered) {
    await answer('intermediate', 'Before')
    await finishOnboarding()
  }
  await app.AuthService.signOut()
  await until('the sign-out', () => !state().user && !profile())

  await signInAnonymously()
  await app.i18n.changeLanguage('zh-TW')
  await answer('absolute_beginner', 'Now')
  await chooseAccount(email)
  expect(await app.AuthService.linkIdentityWithGoogle()).toBe('signed_in_existing')
  await finishOnboarding()
  expect(await app.useAppStore.getState().loadUserProfile({ force: true })).toMatchObject({
    onboarding_completed: true,
    ...(hasAnswered
      ? { display_name: 'Before', korean_level: 'intermediate', native_language: 'en' }
      : { display_name: 'Now', korean_level: 'absolute_beginner', native_language: 'zh' }),
  })
})

test('a start without a connection is no error, and hears of the sign-in that follows', async () => {
  await app.OnboardingSessionService.updateSession({ preCourseStep: 4 })
  const network = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  jest.spyOn(console, 'error').mockImplementation(() => {})
  start()
  await settled()
  expect(state()).toMatchObject({ user: null, error: null })
  network.mockRestore()

  await chooseAccount('late@test.example')
  await app.AuthService.signInWithGoogle()
  await until('the learner', () => state().user?.email === 'late@test.example' && !state().isLoading)
})

test('a failed sign-in is told in the language of the learner, and a cancelled one not at all', async () => {
  const { explainSignInFailure } = require('@/learner/explainSignInFailure')
  const { GoogleSignInError } = require('@/platform/googleSignIn/types')
  await require('@/core/i18n').loadTexts('ja', async () => require('@/locales/ja'))
  await app.i18n.changeLanguage('ja')
  const tell = (answer: typeof app.googleSignInScript.next) => {
    app.googleSignInScript.next = answer
    return app.AuthService.signInWithGoogle().catch((error) => explainSignInFailure(error, 'google'))
  }
  expect(await tell(new GoogleSignInError('cancelled'))).toBeNull()
  await expect(app.AuthService.linkIdentityWithGoogle()).rejects.toMatchObject({ code: 'cancelled' })
  expect(await tell(new GoogleSignInError('noServices'))).toContain('Google Play開発者サービス')
  const refused = '今はGoogleアカウントを連携できません。'
  expect(await tell(new Error('Developer console is not set up correctly'))).toBe(refused)
  expect(await tell({ idToken: 'made up' })).toBe(refused)
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  expect(await tell({ idToken: 'made up' })).toContain('インターネット接続を確認')
})

test('two who ask for an account at once get the same', async () => {
  const [first, second] = await Promise.all([
    app.AuthService.signInAnonymously(),
    app.AuthService.signInAnonymously(),
  ])
  expect(first.user?.id).toBe(second.user?.id)
})

test('whoever registers late hears of the sign-in, and nothing of it after the sign-out', async () => {
  await chooseAccount('late@test.example')
  await app.AuthService.signInWithGoogle()
  const [early, late, afterwards] = [jest.fn(), jest.fn(), jest.fn()]
  app.registerSignInHandlers({ onSignIn: early })
  await until('the sign-in', () => early.mock.calls.length > 0)
  app.registerSignInHandlers({ onSignIn: late })
  expect(late.mock.calls).toEqual([[state().user?.id]])
  await app.AuthService.signOut()
  await until('the sign-out', () => !state().user)
  app.registerSignInHandlers({ onSignIn: afterwards })
  expect(afterwards).not.toHaveBeenCalled()
})

test('a sign-out succeeds without a connection, after others have cleaned up with the session', async () => {
  await chooseAccount('leaves@test.example')
  await app.AuthService.signInWithGoogle()
  await until('the learner', profile)
  const cleaned: unknown[] = []
  app.registerSignInHandlers({
    beforeSignOut: async (userId) => {
      cleaned.push(userId, state().user?.id)
    },
  })
  const id = state().user?.id
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  await app.AuthService.signOut()
  await until('the sign-out', () => !state().user && !profile())
  expect(cleaned).toEqual([id, id])
  start()
  await settled()
  expect(state().user).toBeNull()
})

test('after a sign-out the device is as new: nobody’s answers, and an account for who begins there', async () => {
  await chooseAccount('before@test.example')
  await app.AuthService.signInWithGoogle()
  await until('the learner', profile)
  await app.OnboardingSessionService.updateSession({ preCourseStep: 7 })
  const { authEventEmitter } = require('@/core/authEvents')
  const signedOut = new Promise((resolve) => authEventEmitter.on('userSignedOut', resolve))
  await app.AuthService.signOut()
  await signedOut
  expect((await app.OnboardingSessionService.getSession()).preCourseStep).toBe(1)

  await app.OnboardingSessionService.updateSession({ preCourseStep: 4 })
  start()
  await until('an account', () => state().user?.is_anonymous)
})

test('an account is deleted for good, and stays when the backend does not answer as it should', async () => {
  const signIn = async () => {
    await chooseAccount('gone@test.example')
    await app.AuthService.signInWithGoogle()
    await until('the learner', () => profile()?.id === state().user?.id && state().user)
    return state().user!.id
  }
  const id = await signIn()
  const { fetch } = globalThis
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  const broken = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (to, how) =>
      String(to).endsWith('delete-user-account') ? new Response('x'.repeat(500)) : fetch(to, how),
    )
  await until('the choice of a character', () => storedNames().some((name) => name?.endsWith('character')))
  const before = storedNames()
  await expect(app.AuthService.deleteAccount('DELETE')).rejects.toThrow(
    `Server returned invalid response: ${'x'.repeat(200)}`,
  )
  expect(await app.AuthService.isAuthenticated()).toBe(true)
  expect(storedNames()).toEqual(before)

  // The account goes, and the answer gets lost.
  broken.mockImplementation(async (to, how) => {
    const answer = await fetch(to, how)
    if (String(to).endsWith('delete-user-account')) throw new TypeError('Failed to fetch')
    return answer
  })
  const { outbox } = require('@/core/outbox')
  for (const userId of [id, 'somebody else'])
    outbox.add({ kind: 'unknown', userId, record: 'r', payload: null })
  expect(await app.AuthService.deleteAccount('DELETE')).toBe(true)
  await until('the sign-out', () => !state().user && !profile())
  expect(storedNames()).toEqual([expect.stringMatching(/^outbox\//)])
  expect(outbox.waiting('somebody else')).toHaveLength(1)
  broken.mockRestore()
  expect(await signIn()).not.toBe(id)
})

const character = () => app.useCharacterStore.getState().selectedCharacterKey

test.each(['the characters', 'the profile'])(
  'a character that a lost connection kept back comes with the network, when %s could not be read',
  async (lost) => {
    await signInAnonymously()
    const { network } = require('@/platform/network')
    let reconnect = () => {}
    jest.spyOn(network, 'onReconnect').mockImplementation((listener) => {
      reconnect = listener as () => void
      return () => {}
    })
    const offline = jest.spyOn(network, 'isOnline').mockReturnValue(false)
    const { CharacterService } = require('@/characters/characterService')
    const { OfflineError } = require('@/core/connectionFailure')
    const cut = jest.spyOn(CharacterService, 'getActiveCharacters').mockRejectedValue(new OfflineError())
    if (lost === 'the profile') app.useAppStore.getState().clearUserProfile()
    app.useCharacterStore.getState().setCharacterSelection('', null)
    const { normalizeCharacterSelection } = require('@/characters/normalizeCharacterSelection')
    await normalizeCharacterSelection(state().user!.id, true)
    expect(character()).toBe('')
    cut.mockRestore()
    offline.mockRestore()
    reconnect()
    await app.useAppStore.getState().loadUserProfile()
    await until('the character', () => character() === 'do_min')
  },
)

test('whom the learner chooses while the characters are on their way stays chosen', async () => {
  await signInAnonymously()
  const { CharacterService } = require('@/characters/characterService')
  const characters = await CharacterService.getActiveCharacters()
  let answer = (_: unknown) => {}
  jest.spyOn(CharacterService, 'getActiveCharacters').mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve
    }),
  )
  const { normalizeCharacterSelection } = require('@/characters/normalizeCharacterSelection')
  const normalized = normalizeCharacterSelection(state().user!.id, true)
  await new Promise((resolve) => setTimeout(resolve, 0))
  app.saveProfileChanges(state().user!.id, { selected_character_id: 'c2' })
  answer(characters)
  await normalized
  expect(character()).toBe('min_ji')
})

test('a character chosen without a connection is still chosen after the next start', async () => {
  await chooseAccount('chooser@test.example')
  await app.AuthService.signInWithGoogle()
  await until('the learner', profile)
  const network = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  app.saveProfileChanges(state().user!.id, { selected_character_id: 'c2' })
  start()
  network.mockRestore()

  await until('the next start', () => profile()?.id === state().user?.id && profile())
  const { normalizeCharacterSelection } = require('@/characters/normalizeCharacterSelection')
  await normalizeCharacterSelection(state().user!.id, false)
  expect(character()).toBe('min_ji')
  // The last step of a start. It would ask for modules that are gone after the last test.
  await new Promise<void>((done) => app.registerSignInHandlers({ onSessionRestored: async () => done() }))
})
