import { expect, type Page } from '@playwright/test'
import { headersOf } from '../headersOf'

const SESSION_KEY = 'dede-vu-storage/auth-onboarding-session-v2'
const AUTH_KEY = 'supabase-auth/sb-127-auth-token'

/** What the exit of the first content leaves behind. */
export const firstLessonDone = {
  phase: 'awaiting_signup',
  preCourseStep: 13,
  completeOnboardingAfterLogin: true,
  backgroundContinuation: { type: 'auth_route', params: { screen: 'Library' } },
}

type Account = { userId: string; email?: string; isAnonymous: boolean; token: string }

export const signupGate = (page: Page) => ({
  title: page.getByTestId('screen-signup-gate').getByRole('heading'),
  google: page.getByTestId('btn-link-google'),
  problem: page.getByTestId('confirm-dialog'),
  ok: page.getByTestId('confirm-dialog-ok'),

  /** Starts the app as it is found after a first lesson that ended at the gate. */
  async open(session: object = firstLessonDone) {
    await page.goto('/')
    await page.evaluate(([key, value]) => localStorage.setItem(key, `s:${value}`), [
      SESSION_KEY,
      JSON.stringify(session),
    ] as const)
    await page.goto('/')
    await expect(this.google).toBeVisible()
  },

  /** Answers Google's prompt; without an address it is cancelled. */
  async choose(email?: string) {
    const prompt = page.frameLocator('iframe[title="Choose a Google account"]')
    if (!email) return prompt.getByRole('button', { name: 'Cancel' }).click()
    await prompt.getByLabel('E-mail').fill(email)
    await prompt.getByRole('button', { name: 'Continue' }).click()
  },

  async link(email?: string) {
    await this.google.click()
    await this.choose(email)
  },

  account: (): Promise<Account> =>
    page.evaluate((key) => {
      const { user, access_token } = JSON.parse(localStorage.getItem(key)?.slice(2) ?? 'null')
      return { userId: user.id, email: user.email, isAnonymous: user.is_anonymous, token: access_token }
    }, AUTH_KEY),

  /** Letters, as the cards of a first lesson practise them. */
  async practise(p_characters: string[]) {
    const { token } = await this.account()
    const answer = await page.request.post('/rest/v1/rpc/increment_user_alphabet_progress', {
      headers: headersOf(token),
      data: { p_characters, p_source: 'flash_card' },
    })
    expect(answer.ok()).toBe(true)
  },

  /** The learner's own rows of progress, read or written with their rights. */
  async progress(rows?: { content_id: string; status: string }[]): Promise<Record<string, string>> {
    const { userId, token } = await this.account()
    const headers = headersOf(token)
    const address = '/rest/v1/user_content_progress'
    if (rows) {
      const data = rows.map((row) => ({ user_id: userId, content_type: 'card', ...row }))
      expect((await page.request.post(address, { headers, data })).status()).toBe(201)
    }
    const found = await page.request.get(`${address}?select=content_id,status`, { headers })
    return Object.fromEntries(
      (await found.json()).map((row: { content_id: string; status: string }) => [row.content_id, row.status]),
    )
  },
})
