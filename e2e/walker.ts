import { availableParallelism, loadavg } from 'node:os'
import { expect, type Page, test } from '@playwright/test'
import { newEmail } from './fixtures'
import { AVOIDED, createChooser, depthOf, frontOf, LEADS_AWAY, twinsIn, whatIs } from './randomWalk'
import { signupGate } from './screens/signupGate'
import { type Control, watchPage } from './watch'

/** Screens that have no sound and no microphone of their own. */
const SILENT = /^\/(home|story|me)$/
/** A film may run a while with nothing to press; so may the waits that end in a way out. */
const PATIENCE = { timeout: 45_000 }
/** On a busy machine everything takes longer. */
const blankLimitMs = () => 1000 * Math.max(1, loadavg()[0]! / availableParallelism())
/** Where back leads out of the app. */
const OUTSIDE = '/backend/health'

type Walk = { from: string; seed: number; steps: number }

/**
 * Presses whatever is on the screen, goes back, also in the moment in which a screen opens, reloads and cuts the
 * network. The seed decides the choices. Whatever goes wrong is noted, with a picture, and the walk goes on.
 */
export async function walk(page: Page, { from, seed, steps }: Walk) {
  const { chance, choose } = createChooser(seed)
  const ask = await watchPage(page)
  const trail: string[] = []
  const completed = new Set<string>()
  let isOffline = false
  const setOffline = (next: boolean) => {
    isOffline = next
    return page.context().setOffline(next)
  }

  async function hold(what: string, isSo: boolean) {
    if (isSo) return
    const name = `${trail.length}.png`
    await page.screenshot({ path: test.info().outputPath(name) }).catch(() => {})
    expect.soft(isSo, `${what} at ${page.url()} (${name}), after:\n${trail.slice(-8).join('\n')}`).toBe(true)
  }

  /** Waits until nothing moves and nothing waits. */
  async function settled() {
    let last = ''
    await expect(async () => {
      const waits = await page
        .locator('[role=progressbar]:not([aria-valuenow])')
        .filter({ visible: true })
        .count()
      const seen = JSON.stringify([await ask('screens'), page.url(), waits])
      const isSame = seen === last && !seen.startsWith('[null')
      last = seen
      expect(isSame && waits === 0).toBe(true)
    })
      .toPass({ ...PATIENCE, intervals: [700] })
      .catch(() => {})
    return ask('screens')
  }

  async function check(): Promise<Control[]> {
    let controls: Control[] = []
    await expect(async () => {
      const { protocol, pathname } = new URL(page.url())
      if (protocol !== 'http:' || pathname === OUTSIDE) {
        await setOffline(false)
        await page.goto(from)
      }
      controls = ((await ask('controls')) ?? []).filter(({ name }) => !AVOIDED.test(name))
      expect(controls.length).toBeGreaterThan(0)
    })
      .toPass(PATIENCE)
      .catch(() => {})
    await hold('Nothing to press', controls.length > 0)
    await hold('The error screen', (await page.getByTestId('error-screen').count()) === 0)
    const twice = twinsIn(await ask('screens'))
    await hold(`${twice} stands twice`, twice.length === 0)
    const { ms, at } = (await ask('blank')) ?? { ms: 0, at: '' }
    await hold(`Blank for ${Math.round(ms)} ms at ${at}`, ms <= blankLimitMs())
    const isSilent = async () =>
      !SILENT.test(new URL(page.url()).pathname) || ((await ask('running')) ?? []).length === 0
    if (!(await isSilent()))
      await expect
        .poll(isSilent, { timeout: 5000 })
        .toBe(true)
        .catch(() => hold('Something sounds or listens', false))
    return controls
  }

  async function checkProgress() {
    // A newcomer has no account at first.
    const progress = await signupGate(page)
      .progress()
      .catch(() => undefined)
    if (!progress) return
    const lost = [...completed].filter((id) => progress[id] !== 'completed')
    await hold(`${lost} is no longer completed`, lost.length === 0)
    for (const [id, status] of Object.entries(progress)) if (status === 'completed') completed.add(id)
  }

  async function press(controls: Control[], note: (what: string) => void) {
    const { name, x, y } = choose(controls)
    const before = await ask('screens')
    const how = chance()
    if (how < 0.2 && !LEADS_AWAY.test(name)) {
      note(`${name}, and back at once`)
      const hasOpened = ask('backWhenOpened', 12_000)
      await page.mouse.click(x, y)
      if (!(await hasOpened)) return
      const [was, is] = [frontOf(before), frontOf(await settled())]
      if (was && is) await hold(`Back led from ${whatIs(was)} to ${whatIs(is)}`, was.key === is.key)
    } else if (how < 0.5) {
      note(`twice ${name}`)
      await page.mouse.click(x, y)
      await page.waitForTimeout(chance() * 500)
      await page.mouse.click(x, y)
      const isMore = depthOf(await ask('screens')) > depthOf(before) + 1
      await hold('Two screens have opened', !isMore || depthOf(await settled()) <= depthOf(before) + 1)
    } else {
      note(name)
      await page.mouse.click(x, y)
    }
  }

  /** What no press gets past: a name to be written, and an account to be chosen. */
  async function getPast() {
    const name = page.getByTestId('input-name')
    if ((await name.isVisible()) && !(await name.inputValue())) await name.fill('Mina')
    if (await page.locator('iframe[title="Choose a Google account"]').isVisible())
      await signupGate(page)
        .choose(newEmail('walker'))
        .catch(() => {})
  }

  await page.goto(OUTSIDE)
  await page.goto(from)
  for (let step = 1; step <= steps; step += 1) {
    await getPast()
    const controls = await check()
    if (step % 10 === 0) await checkProgress()
    const move = chance()
    const note = (what: string) => trail.push(`${step} ${new URL(page.url()).pathname}: ${what}`)
    if (move < 0.03 || controls.length === 0) {
      note('reload')
      await setOffline(false)
      await page.reload({ waitUntil: 'commit' })
    } else if (move < (isOffline ? 0.25 : 0.06)) {
      note(isOffline ? 'online' : 'offline')
      await setOffline(!isOffline)
    } else if (move > 0.94) {
      note('back')
      // The way out of the app takes the page along, and the answer with it.
      await page.evaluate('history.back()').catch(() => {})
    } else await press(controls, note)
    await page.waitForTimeout(350 + chance() ** 3 * 3000)
  }
  await check()
  await checkProgress()
  return trail
}
