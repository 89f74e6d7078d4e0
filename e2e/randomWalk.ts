import { chanceOf } from './chanceOf'

export type Screen = { key: string; name: string; params?: Record<string, unknown>; state?: Stack }
/** The navigator's state: which screens lie on which, and which one is in front. */
export type Stack = { type?: string; index?: number; routes: Screen[] }

/** These end the account's part in a walk. */
export const AVOIDED = /log ?out|sign ?out|sign-?in|delete/i
/**
 * A press there opens no screen over this one but, for example, another tab, from which back leads to the first tab, or
 * a newcomer's first episode, which can't be left.
 */
export const LEADS_AWAY = /close|back|exit|quit|tab|daily/i

export const frontOf = (stack: Stack | undefined): Screen | undefined => {
  const screen = stack?.routes[stack.index ?? stack.routes.length - 1]
  return screen && (frontOf(screen.state) ?? screen)
}

export const isIn = (stack: Stack | undefined, { key }: Screen) =>
  stacksIn(stack).some(({ routes }) => routes.some((screen) => screen.key === key))

/** What a screen shows, without the numbers that are new each time. */
export function whatIs({ name, params = {} }: Screen) {
  const { payloadId, entryNonce, from, screen, ...rest } = params
  return `${name} ${JSON.stringify(rest)}`
}

const stacksIn = (stack: Stack | undefined): Stack[] =>
  stack ? [stack, ...stack.routes.flatMap(({ state }) => stacksIn(state))] : []

const layersOf = (stack: Stack | undefined) =>
  stacksIn(stack).flatMap(({ type, routes }) => (type === 'stack' ? [routes.map(whatIs)] : []))

/** How many screens lie on others. */
export const depthOf = (stack: Stack | undefined) =>
  layersOf(stack).reduce((sum, screens) => sum + screens.length - 1, 0)

/** Screens that lie on a copy of themselves. */
export const twinsIn = (stack: Stack | undefined) =>
  layersOf(stack).flatMap((screens) => screens.filter((screen, place) => screens.indexOf(screen) < place))

/** A walk's choices, which the seed decides. */
export function createChooser(seed: number) {
  let choices = 0
  const pressed = new Map<string, number>()
  const chance = () => chanceOf(`${seed} ${choices++}`)
  return {
    chance,
    /** What was pressed before, and what leads away, is pressed more rarely, or a walk would never get far. */
    choose<Control extends { name: string }>(controls: Control[]): Control {
      const luckOf = ({ name }: Control) =>
        chance() ** ((1 + (pressed.get(name) ?? 0)) ** 2 * (LEADS_AWAY.test(name) ? 3 : 1))
      const luck = controls.map(luckOf)
      const control = controls[luck.indexOf(Math.max(...luck))]!
      pressed.set(control.name, (pressed.get(control.name) ?? 0) + 1)
      return control
    },
  }
}
