/** @jest-environment node */
import { startTestBackend, type TestBackend } from './testBackend'

type Core = {
  SupabaseService: typeof import('./supabaseService').SupabaseService
  authEventEmitter: typeof import('./authEvents').authEventEmitter
  ValidationError: typeof import('./responseValidation').ValidationError
}

let backend: TestBackend
let core: Core

/** The app's modules anew, as after a reload of the page. */
function reload() {
  core?.SupabaseService.getClient().auth.stopAutoRefresh()
  jest.resetModules()
  core = {
    ...require('./supabaseService'),
    ...require('./authEvents'),
    ...require('./responseValidation'),
  }
}

const service = () => core.SupabaseService
const auth = () => service().getClient().auth

beforeAll(async () => {
  backend = await startTestBackend()
})
beforeEach(async () => {
  localStorage.clear()
  reload()
  const { error } = await auth().signInAnonymously()
  if (error) throw error
})
afterAll(async () => {
  await auth().stopAutoRefresh()
  await backend.stop()
})

/** What the client believes to be valid, and the backend refuses. */
function spoilAccessToken() {
  const names = Array.from({ length: localStorage.length }, (_, index) => localStorage.key(index) ?? '')
  const name = names.find((entry) => entry.endsWith('-auth-token')) ?? ''
  const session = JSON.parse(localStorage.getItem(name)?.slice(2) ?? '')
  session.access_token = session.access_token.replace(/[^.]+$/, 'spoiled')
  localStorage.setItem(name, `s:${JSON.stringify(session)}`)
}

test('a session survives a reload and a restart of the backend', async () => {
  const before = await service().getCurrentUser()
  reload()
  await backend.restart()
  expect((await service().getCurrentUser())?.id).toBe(before?.id)
  expect((await service().getUserProfile())?.id).toBe(before?.id)
}, 60_000)

test('a token that ends while it is used is replaced unseen, also under several requests', async () => {
  spoilAccessToken()
  reload()
  const profiles = await Promise.all([service().getUserProfile(), service().getUserProfile()])
  expect(profiles.map((profile) => profile?.native_language)).toEqual(['en', 'en'])
})

test('a revoked session ends in one sign-out, and the failure reaches the caller', async () => {
  const session = await service().getSession()
  const other = await fetch(`${backend.url}/auth/v1/logout?scope=global`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${session?.access_token}` },
  })
  expect(other.ok).toBe(true)
  spoilAccessToken()
  reload()
  const heard: string[] = []
  core.authEventEmitter.on('forceLogout', () => heard.push('forceLogout'))
  auth().onAuthStateChange((event) => event === 'SIGNED_OUT' && heard.push(event))
  await expect(service().getUserProfile()).rejects.toMatchObject({ code: 'PGRST301' })
  expect(heard).toEqual(['SIGNED_OUT'])
  expect(await service().getSession()).toBeNull()
  await expect(service().getUserProfile()).rejects.toMatchObject({ name: 'NoLocalSessionError' })
})

/** The next answer of the backend is the learner's profile with these values in it. */
async function answerWith(values: object) {
  const profile = await service().getUserProfile()
  const answer = new Response(JSON.stringify({ ...profile, ...values }))
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(answer)
}

test('a profile that breaks its form is refused by name and signs nobody out', async () => {
  await answerWith({ native_language: null })
  const read = service().getUserProfile()
  await expect(read).rejects.toThrow(/^Validation failed in SupabaseService\.getUserProfile: native_language/)
  await expect(read).rejects.toBeInstanceOf(core.ValidationError)
  expect(await service().getSession()).not.toBeNull()
})

test('a value that this release does not know costs its field, not the profile', async () => {
  await answerWith({ korean_level: 'native', motivation: 'gaming', display_name: 'Mina' })
  expect(await service().getUserProfile()).toMatchObject({
    korean_level: 'beginner',
    motivation: null,
    display_name: 'Mina',
  })
})

test('a learner changes what is his, and nothing that the backend manages', async () => {
  const updated = await service().updateUserProfile({ display_name: 'Ada', korean_level: 'elementary' })
  expect(updated).toMatchObject({ display_name: 'Ada', korean_level: 'elementary' })
  const managed = { onboarding_step: null, display_name: 'Eve', auth_is_anonymous: false }
  await expect(service().updateUserProfile(managed)).rejects.toThrow(
    'Direct updates to managed profile fields are not allowed: auth_is_anonymous, onboarding_step',
  )
  await service().completeOnboarding()
  await service().markAnonymousOnboardingStarted()
  expect(await service().getUserProfile()).toMatchObject({ display_name: 'Ada', onboarding_completed: true })
})

test('a push token is cleared while its owner is signed in', async () => {
  const { id } = (await service().getCurrentUser())!
  const stored = async () => (await service().getUserProfile())?.expo_push_token
  await service().saveExpoPushToken('phone')
  expect(await stored()).toBe('phone')
  await service().saveExpoPushToken(null, id)
  expect(await stored()).toBeNull()
})

test('a profile in the default time zone takes the device zone once', async () => {
  const zone = jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions')
  zone.mockReturnValue({ timeZone: 'Asia/Seoul' } as Intl.ResolvedDateTimeFormatOptions)
  expect(await service().fixUserTimezone()).toBe(true)
  expect(await service().fixUserTimezone()).toBe(false)
  expect((await service().getUserProfile())?.timezone).toBe('Asia/Seoul')
  zone.mockRestore()
})
