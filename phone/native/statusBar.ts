import { NativeModules, Platform } from 'react-native'
import type { SceneNode } from '../layout/sceneTypes'

type Signs = 'white' | 'black'
/** WindowUtil.kt knows "dark-content" and takes all else for white signs; iOS goes by the app's light theme. */
const USUAL: Signs = Platform.OS === 'android' ? 'white' : 'black'
const STYLES: Record<string, Signs> = { 'dark-content': 'black', 'light-content': 'white' }

let told = USUAL
Object.assign(NativeModules.StatusBarManager, {
  setStyle(style: string) {
    told = STYLES[style] ?? USUAL
  },
})

function firstStack({ type, children }: SceneNode): SceneNode[] | undefined {
  const views = children.filter((child) => typeof child === 'object')
  if (type === 'RNSScreenStack') return views
  for (const view of views) {
    const stack = firstStack(view)
    if (stack) return stack
  }
}

/**
 * The colour of the clock, the battery and their neighbours. UIViewController+RNScreens.mm:13 and RNSScreen.mm:1961:
 * an iPhone takes no notice of what it was told, but asks the screen on top of the first stack. A sheet isn't asked.
 */
export function signsOver(app: SceneNode): Signs {
  const stack = Platform.OS === 'ios' ? firstStack(app) : undefined
  if (!stack) return told
  const top = stack.findLast(({ props }) => !/transparent|sheet/i.test(String(props.stackPresentation)))
  return top?.props.statusBarStyle === 'light' ? 'white' : 'black'
}
