import { expect, type Page } from '@playwright/test'
import { signupGate } from './screens/signupGate'

type Control = { name: string; x: number; y: number }
type Watched = { sounding(): string[]; isListening(): boolean; controls(): Control[] }
const watched = <T>(page: Page, ask: keyof Watched) => page.evaluate<T>(`window.watched.${ask}()`)

/** Runs in the page: notes what sounds and listens, and finds what a finger can reach. */
function watch() {
  const media = new Set<HTMLMediaElement>()
  const { play } = HTMLMediaElement.prototype
  HTMLMediaElement.prototype.play = function () {
    media.add(this)
    return play.call(this)
  }
  const listening = new Set<object>()
  /** Hears nothing, for as long as nobody stops it. */
  class SpeechRecognition {
    onstart = () => {}
    onend = () => {}
    start() {
      listening.add(this)
      setTimeout(() => this.onstart())
    }
    stop() {
      if (listening.delete(this)) setTimeout(() => this.onend())
    }
    abort = this.stop
  }
  const watched: Watched = {
    sounding: () =>
      [...media]
        .filter((one) => !one.paused && !one.ended && !one.muted && one.currentSrc)
        .map((one) => one.currentSrc),
    isListening: () => listening.size > 0,
    controls: () =>
      [...document.querySelectorAll<HTMLElement>('button, [tabindex="0"], [role=tab], [role=radio]')].flatMap(
        (control) => {
          const { left, top, width, height } = control.getBoundingClientRect()
          const [x, y] = [left + width / 2, top + height / 2]
          if (
            control.getAttribute('aria-disabled') === 'true' ||
            !control.contains(document.elementFromPoint(x, y))
          )
            return []
          return {
            name: control.dataset.testid || control.ariaLabel || (control.textContent ?? '').slice(0, 30),
            x,
            y,
          }
        },
      ),
  }
  Object.assign(window, { SpeechRecognition, watched, open: () => null })
}

function randomOf(seed: number) {
  let state = seed * 2654435761
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    return state / 2 ** 32
  }
}

/** These end the account's part in the walk. */
const AVOIDED = /log ?out|sign ?out|delete/i
/** Screens that have no sound and no microphone of their own. */
const SILENT = /^\/(home|story|me)$/
/** A film may run a while with nothing to press; so may the waits that end in a way out. */
const PATIENCE = { timeout: 30_000 }
/** Where back leads out of the app. */
const OUTSIDE = '/backend/health'

/** Presses whatever is on the screen, goes back, reloads and cuts the network. The seed decides the choices. */
export async function walk(page: Page, { from, seed, steps }: { from: string; seed: number; steps: number }) {
  const random = randomOf(seed)
  const trail: string[] = []
  const said = (what: string) => `${what} at ${page.url()}, after:\n${trail.slice(-15).join('\n')}`
  const completed = new Set<string>()
  let isOffline = false
  const setOffline = (next: boolean) => {
    isOffline = next
    return page.context().setOffline(next)
  }
  const isSilentScreen = () => SILENT.test(new URL(page.url()).pathname)

  async function check(): Promise<Control[]> {
    let controls: Control[] = []
    await expect(async () => {
      const { protocol, pathname } = new URL(page.url())
      if (protocol !== 'http:' || pathname === OUTSIDE) {
        await setOffline(false)
        await page.goto(from)
      }
      controls = (await watched<Control[]>(page, 'controls')).filter(({ name }) => !AVOIDED.test(name))
      expect(controls.length).toBeGreaterThan(0)
    }, said('Nothing to press')).toPass(PATIENCE)
    expect(await page.getByTestId('error-screen').count(), said('The error screen')).toBe(0)
    const leftRunning = async () =>
      isSilentScreen()
        ? [
            ...(await watched<string[]>(page, 'sounding')),
            ...((await watched(page, 'isListening')) ? ['microphone'] : []),
          ]
        : []
    await expect.poll(leftRunning, { message: said('Left running'), timeout: 5000 }).toEqual([])
    return controls
  }

  async function checkProgress() {
    const progress = await signupGate(page).progress()
    expect(
      [...completed].filter((id) => progress[id] !== 'completed'),
      said('No longer completed'),
    ).toEqual([])
    for (const [id, status] of Object.entries(progress)) if (status === 'completed') completed.add(id)
  }

  await page.addInitScript(watch)
  await page.goto(OUTSIDE)
  await page.goto(from)
  for (let step = 1; step <= steps; step += 1) {
    const controls = await check()
    if (step % 10 === 0) await checkProgress()
    const move = random()
    const note = (what: string) => trail.push(`${step} ${new URL(page.url()).pathname}: ${what}`)
    if (move < 0.03) {
      note('reload')
      await setOffline(false)
      await page.reload()
    } else if (move < (isOffline ? 0.25 : 0.06)) {
      note(isOffline ? 'online' : 'offline')
      await setOffline(!isOffline)
    } else if (move > 0.94) {
      note('back')
      // The way out of the app takes the page along, and the answer with it.
      await page.evaluate('history.back()').catch(() => {})
    } else {
      // What closes a screen is pressed more rarely, or the walk would never get far.
      const pick = () => controls[Math.floor(random() * controls.length)]!
      const first = pick()
      const { name, x, y } = /close|back|exit|quit|^tab-/i.test(first.name) ? pick() : first
      const clickCount = move > 0.86 ? 2 : 1
      note(`${clickCount === 2 ? 'twice ' : ''}${name}`)
      await page.mouse.click(x, y, { clickCount })
    }
    await page.waitForTimeout(350)
  }
  await check()
  await checkProgress()
  return trail
}
