import { NativeModules, Platform } from 'react-native'

type Signs = 'white' | 'black'
/** WindowUtil.kt knows "dark-content" and takes all else for white signs; iOS goes by the app's light theme. */
const USUAL: Signs = Platform.OS === 'android' ? 'white' : 'black'
const STYLES: Record<string, Signs> = { 'dark-content': 'black', 'light-content': 'white' }

/** The clock, the battery and their neighbours. */
export const statusBar = { signs: USUAL }

Object.assign(NativeModules.StatusBarManager, {
  setStyle(style: string) {
    statusBar.signs = STYLES[style] ?? USUAL
  },
})
