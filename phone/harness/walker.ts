import { navigationRef } from 'expo-router/build/global-state/navigationRef'
import { Platform } from 'react-native'
import { wait } from '@/core/wait'
import { chanceOf } from '../../e2e/chanceOf'
import { dialogs } from '../native/dialogs'
import { tapNotification } from '../native/notifications'
import { pathname } from './app'
import { takeFaults } from './faults'
import { labelOf, look, press, seen, shown, swipeBack, until, type View } from './screen'

type Route = { name: string; params?: object; state?: Stack }
type Stack = { type?: string; routes: Route[] }

/** These end the account's part in the walk. */
const AVOIDED = /log ?out|sign ?out|delete/i
const LONGEST_PAUSE_MS = 3000

const nameOf = ({ props }: View) => String(props.testID ?? '') || labelOf({ props } as View)

/** What a finger can press. An open sheet or dialog covers the rest. */
function controls(): View[] {
  const found = shown((props) => (props.onClick || props.onPress) && !props.accessibilityState?.disabled)
  const modal = shown((_, { type }) => String(type) === 'Modal').at(-1)
  const isInModal = (view: View | null): boolean =>
    view !== null && (view === modal || isInModal(view.parent))
  return found.filter((view) => !AVOIDED.test(nameOf(view)) && (!modal || isInModal(view)))
}

const isThere = (view: View) => {
  try {
    return Boolean(view.props)
  } catch {
    return false
  }
}

/** Screens that lie on a copy of themselves. */
function twins({ type, routes }: Stack): string[] {
  const names = routes.map(({ name, params }) => {
    const { payloadId, entryNonce, from, ...shows } = { ...params } as Record<string, unknown>
    return `${name} ${JSON.stringify(shows)}`
  })
  return [
    ...(type === 'tab' ? [] : names.filter((name, place) => names.indexOf(name) < place)),
    ...routes.flatMap(({ state }) => (state ? twins(state) : [])),
  ]
}

/** Presses whatever is there, often twice, goes back and taps notifications. The seed decides the choices. */
export async function walk(seed: number, steps: number) {
  const trail: string[] = []
  let choices = 0
  const random = () => {
    choices += 1
    return chanceOf(`${seed} ${choices}`)
  }
  const oneOf = <T>(list: T[]) => list[Math.floor(random() * list.length)]!

  for (let step = 1; step <= steps; step += 1) {
    const found = await until('something to press', () => {
      const all = controls()
      return dialogs.length > 0 || all.length > 0 ? all : undefined
    })
    const note = (what: string) => trail.push(`${step} ${pathname()}: ${what}`)
    const dialog = dialogs.pop()
    const move = random()
    if (dialog) {
      const [answer, give] = oneOf([...dialog.answers])
      note(`"${answer}"`)
      give()
    } else if (move < 0.15 && Platform.OS === 'android') {
      note('back')
      swipeBack()
    } else if (move < 0.18) {
      note('a notification')
      tapNotification(`walk_${step}`, { type: 'review_reminder' })
    } else {
      const view = oneOf(found)
      const isTwice = move > 0.6
      note(`${isTwice ? 'twice ' : ''}${nameOf(view)}`)
      press(view)
      await wait(20)
      if (isTwice && isThere(view)) press(view)
    }
    await wait(random() ** 2 * LONGEST_PAUSE_MS)
    look()
    const faults = [
      ...takeFaults(),
      ...twins(navigationRef.getRootState() as Stack).map((name) => `Stands twice: ${name}`),
      ...(seen('error-screen') ? ['The error screen'] : []),
    ]
    if (faults.length > 0) throw new Error([...faults, 'after', ...trail.slice(-15)].join('\n'))
  }
}
