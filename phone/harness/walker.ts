import { navigationRef } from 'expo-router/build/global-state/navigationRef'
import { Platform } from 'react-native'
import { wait } from '@/core/wait'
import {
  AVOIDED,
  createChooser,
  depthOf,
  frontOf,
  isIn,
  LEADS_AWAY,
  type Stack,
  twinsIn,
  whatIs,
} from '../../e2e/randomWalk'
import { dialogs } from '../native/dialogs'
import { tapNotification } from '../native/notifications'
import { goHome, pathname, rows, session } from './app'
import { takeFaults } from './faults'
import {
  closeModal,
  doubleTap,
  isCovered,
  labelOf,
  look,
  press,
  roleOf,
  seen,
  shown,
  swipeBack,
  textOf,
  until,
  type View,
} from './screen'

const LONGEST_PAUSE_MS = 3000
const LOOK_MS = 200
/** For an answer and a screen that are both slow. */
const OPENING_MS = 5000
/** Longer than that, nobody should see nothing. Counted, not timed: a phone that is busy can't draw. */
const BLANK_LOOKS = 1000 / LOOK_MS
/** The second of two quick backs would leave the app, but the router hasn't drawn the first tab yet: it stays there. */
const SECOND_BACK = /^console.error: The action 'GO_BACK' was not handled/

const screens = () => navigationRef.getRootState() as Stack
const openModal = () => shown((_, { type }) => String(type) === 'Modal').at(-1)

const isWithin = (view: View | null, test: (view: View) => unknown): boolean =>
  view !== null && (Boolean(test(view)) || isWithin(view.parent, test))

/** What a finger can press. An open sheet or dialog covers the rest. */
function controls() {
  const modal = openModal()
  return shown((props) => (props.onClick || props.onPress) && !props.accessibilityState?.disabled)
    .map((view) => ({ view, name: view.props.testID || labelOf(view) || textOf(view) }))
    .filter(({ name }) => !AVOIDED.test(name))
    .filter(({ view }) => !isCovered(view) && (!modal || isWithin(view, (above) => above === modal)))
}

function isThere(view: View) {
  look()
  return shown((_, other) => other === view).length > 0
}

const isWaiting = () =>
  shown((props, view) => roleOf(view) === 'progressbar' && props['aria-valuenow'] === undefined).length > 0

/** The bar of tabs stays, whatever comes. */
const isInBar = (view: View) => isWithin(view, ({ props }) => /^tab-/.test(props.testID))
const isBlank = () =>
  shown(
    (_, view) =>
      (/Image|Svg|Video/.test(String(view.type)) ||
        roleOf(view) === 'progressbar' ||
        view.children.some((child) => typeof child === 'string' && child.trim())) &&
      !isInBar(view),
  ).length === 0

const liesOnAnother = ({ type, routes, index = 0 }: Stack): boolean => {
  const { state } = routes[index]!
  return state ? liesOnAnother(state) : type === 'stack' && index > 0
}

/** False where an iPhone has no way back for a finger. */
function goBack(): boolean {
  const isAndroid = Platform.OS === 'android'
  look()
  if (!openModal()) return (isAndroid || liesOnAnother(screens())) && swipeBack()
  if (isAndroid) closeModal()
  return isAndroid
}

/** Says whether a screen opens over the one in front. */
function opening(limitMs: number): Promise<boolean> {
  const before = frontOf(screens())!
  return new Promise((resolve) => {
    const end = (hasOpened: boolean) => {
      clearTimeout(timer)
      stop()
      // A finger comes after what is being drawn.
      setTimeout(() => resolve(hasOpened))
    }
    const timer = setTimeout(() => end(false), limitMs)
    const stop = navigationRef.addListener('state', () => {
      if (frontOf(screens())?.key !== before.key) end(isIn(screens(), before))
    })
  })
}

/**
 * Presses whatever is there, often twice, goes back, also in the moment in which a screen opens, and taps
 * notifications. The seed decides the choices. Whatever goes wrong is noted, and the walk goes on.
 */
export async function walk(seed: number, steps: number) {
  const { chance, choose } = createChooser(seed)
  const trail: string[] = []
  const faults: string[] = []
  const completed = new Set<string>()
  let blankLooks = 0

  const tell = (line: string) => void (process.env.WALK_TRAIL && process.stderr.write(`${line}\n`))

  const hold = (what: string, isSo: boolean) => {
    if (isSo) return
    tell(`! ${what}`)
    faults.push([`${what} at ${pathname()}, after:`, ...trail.slice(-8)].join('\n'))
  }

  async function pause(ms: number) {
    for (let waited = 0; waited < ms; waited += LOOK_MS) {
      await wait(LOOK_MS)
      look()
      blankLooks = isBlank() ? blankLooks + 1 : 0
      hold('Blank', blankLooks !== BLANK_LOOKS)
    }
  }

  /** Waits until nothing moves and nothing waits. */
  async function settled() {
    for (let looks = 0; looks < 40; looks += 1) {
      const last = screens()
      await pause(700)
      look()
      if (last === screens() && !isWaiting()) break
    }
    return screens()
  }

  async function check() {
    const found = await until('something to press', () => {
      const all = controls()
      return dialogs.length > 0 || all.length > 0 ? all : undefined
    }).catch((error) => {
      hold(String(error), false)
      return goHome().then(controls)
    })
    const isAfterBack = / back$/.test(trail.at(-1) ?? '')
    for (const fault of takeFaults()) hold(fault, isAfterBack && SECOND_BACK.test(fault))
    for (const screen of twinsIn(screens())) hold(`${screen} stands twice`, false)
    look()
    hold('The error screen', !seen('error-screen'))
    return found
  }

  async function checkProgress() {
    // A newcomer has no account at first.
    if (!session()) return
    const now = await Promise.all([
      rows('user_content_progress?select=id:content_id&status=eq.completed'),
      rows('user_drama_episode_progress?select=id:episode_id&status=eq.completed'),
    ])
    const ids = now.flat().map(({ id }) => String(id))
    for (const id of completed) hold(`${id} is no longer completed`, ids.includes(id))
    for (const id of ids) completed.add(id)
  }

  async function pressOne(found: ReturnType<typeof controls>, note: (what: string) => void) {
    const { name, view } = choose(found)
    const how = chance()
    // What was pressed before may still open something.
    const before = how < 0.6 ? await settled() : screens()
    if (!isThere(view)) return
    if (how < 0.3 && !LEADS_AWAY.test(name)) {
      const isAtOnce = how < 0.2
      note(`${name}, and back ${isAtOnce ? 'at once' : 'later'}`)
      const hasOpened = opening(OPENING_MS)
      press(view)
      if (!(await hasOpened)) return
      if (!isAtOnce) await settled()
      look()
      // They are what back closes.
      if (openModal() || dialogs.length > 0 || !goBack()) return
      const [was, is] = [frontOf(before)!, frontOf(await settled())!]
      hold(`Back led from ${whatIs(was)} to ${whatIs(is)}`, was.key === is.key)
    } else if (how < 0.6) {
      note(`twice ${name}`)
      press(view)
      await wait(chance() * 500)
      if (isThere(view)) press(view)
      hold('Two screens have opened', depthOf(await settled()) <= depthOf(before) + 1)
    } else {
      note(name)
      press(view)
    }
  }

  /** What no press gets past: a name to be written, and a swipe. */
  async function getPast() {
    look()
    if (seen('input-name')) {
      seen('input-name')!.props.onChangeText('Mina')
      await pause(LOOK_MS)
      look()
      seen('input-name')?.props.onSubmitEditing()
    }
    const intro = seen('story-choice-intro-swipe')
    if (intro) doubleTap(intro)
  }

  async function takeStep(step: number) {
    if (step % 10 === 0) await checkProgress()
    await getPast()
    const found = await check()
    const note = (what: string) => {
      trail.push(`${step} ${pathname()}: ${what}`)
      tell(trail.at(-1)!)
    }
    const dialog = dialogs.pop()
    const move = chance()
    if (dialog) {
      const answers = [...dialog.answers]
      const [answer, give] = answers[Math.floor(chance() * answers.length)]!
      note(`"${answer}"`)
      give()
    } else if (move < 0.08) {
      note('back')
      goBack()
    } else if (move < 0.1) {
      note('a notification')
      tapNotification(`walk_${step}`, { type: 'review_reminder' })
    } else await pressOne(found, note)
    await pause(chance() ** 2 * LONGEST_PAUSE_MS)
  }

  for (let step = 1; step <= steps; step += 1)
    await takeStep(step).catch((error: Error) => hold(String(error.stack), false))
  await check()
  await checkProgress()
  return faults
}
