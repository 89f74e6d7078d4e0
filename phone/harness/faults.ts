import { format } from 'node:util'
import { AccessibilityInfo, StyleSheet } from 'react-native'
import type { ReactTestInstance } from 'react-test-renderer'
import { drawn } from './render'

/** What a phone would refuse, drop or warn of. A test that ends with one fails. */
const faults = new Set<string>()

export const noteFault = (fault: string) => void faults.add(fault)

export function takeFaults(): string[] {
  const taken = [...faults]
  faults.clear()
  return taken
}

/** While developing, the app's notes for the crash reporter go to the console. They are no faults. */
const isNote = () => new Error().stack?.includes('src/platform/crash')

/** The router's own first word to a navigator, which may have gone by then. */
const HARMLESS = /^The action 'ROUTE_NAMES_CHANGED' .* was not handled/

export function watchConsole() {
  for (const level of ['warn', 'error'] as const)
    console[level] = (...parts) => {
      const said = format(...parts)
      if (!HARMLESS.test(said) && !isNote()) noteFault(`console.${level}: ${said.slice(0, 800)}`)
    }
  for (const level of ['debug', 'log', 'info'] as const) console[level] = () => {}
}

/** In a test the animation library leaves out its parser for phones, which is stricter than a browser. */
export function watchAnimations() {
  const library = 'react-native-reanimated/lib/module'
  const { CSSManager } = require(`${library}/css/native`)
  const { prototype } = require(`${library}/createAnimatedComponent/AnimatedComponent`).default
  const readStyles = prototype._updateStyles
  let tags = 0
  prototype._updateStyles = function (props: object) {
    readStyles.call(this, props)
    try {
      this.parser ??= new CSSManager({ viewTag: ++tags }, this.ChildComponent.displayName)
      this.parser.update(this._cssStyle)
    } catch (error) {
      noteFault(`${error} in ${JSON.stringify(this._cssStyle)}`)
    }
  }
}

type StyleRule = true | { process?: (value: unknown) => unknown }
const styleRules: Record<string, StyleRule | undefined> =
  require('react-native/Libraries/Components/View/ReactNativeStyleAttributes').default

/** A phone draws any other face with its own, and says nothing. */
const [, { android }] = require('../../app.config').plugins.find(([name]: string[]) => name === 'expo-font')
const faces: string[] = android.fonts.map(({ fontFamily }: { fontFamily: string }) => fontFamily)

const STYLED = /^(View|Text|TextInput|Image|RCTScrollView)$/
/** They differ only in a browser, and a phone does as they say anyway. */
const BROWSER_ONLY = new Set(['touchAction'])

const isNothing = (value: unknown) => value == null || (Array.isArray(value) && value.length === 0)

function styleFault(name: string, value: unknown): string | undefined {
  const rule = styleRules[name]
  if (isNothing(value) || value === '' || value === 'none' || BROWSER_ONLY.has(name)) return
  if (!rule) return 'is unknown'
  if (name === 'fontFamily' && !faces.includes(String(value))) return 'is no face of the native projects'
  if (typeof value === 'number' && !Number.isFinite(value)) return 'is no number'
  if (typeof value === 'string' && /^(calc\(|fixed$|sticky$|-?[\d.]+(px|r?em|d?v[hw])$)/.test(value))
    return 'is for browsers'
  try {
    if (rule !== true && rule.process && isNothing(rule.process(value))) return 'is dropped'
  } catch (error) {
    return `is refused (${error})`
  }
}

function placeOf(view: ReactTestInstance): string {
  const names: string[] = []
  for (let above = view.parent; above && names.length < 3; above = above.parent) {
    const name = typeof above.type === 'function' ? above.type.name : ''
    if (name && !/^(View|Text|Pressable|Animated|Component|_)/.test(name)) names.push(name)
  }
  return names.join(' in ')
}

/** Of views that draw nothing a phone makes none: a screen reader can't go on from there. */
export function watchFocus() {
  jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mockImplementation((followed) => {
    const [view] = drawn().findAll(({ instance }) => instance === followed)
    const { collapsable, testID, accessible } = view?.props ?? {}
    if (view && collapsable !== false && !testID && !accessible)
      noteFault(`A screen reader is led to a view without collapsable={false}, in ${placeOf(view)}`)
  })
}

const inspected = new WeakSet<object>()

/** The test renderer draws anything: this holds a view against what a phone's renderer takes. */
export function inspect(view: ReactTestInstance) {
  const { props } = view
  if (inspected.has(props)) return
  inspected.add(props)
  const type = String(view.type)
  if (/^[a-z]+$/.test(type)) noteFault(`<${type}> is a browser's element, in ${placeOf(view)}`)
  if (!STYLED.test(type)) return
  const text = type.startsWith('Text') ? undefined : view.children.find((child) => typeof child === 'string')
  if (text) noteFault(`"${text}" stands outside a Text, in ${placeOf(view)}`)
  for (const [name, value] of Object.entries(StyleSheet.flatten(props.style) ?? {})) {
    const fault = styleFault(name, value)
    if (fault) noteFault(`The style ${name}: ${JSON.stringify(value)} ${fault}, in ${placeOf(view)}`)
  }
}
