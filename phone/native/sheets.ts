import type { RefObject } from 'react'
import { NativeModules, Platform } from 'react-native'
import config from '../../app.config'

const isAndroid = Platform.OS === 'android'

/** What the owner has been offered to send on. */
export const offered = { shares: [] as object[] }
/** What they make of it. */
export const owner = { shares: true }

/** ShareModule.kt: nobody learns whether anything was sent. */
const ShareModule = {
  async share(content: object) {
    offered.shares.push(content)
    return { action: 'sharedAction' }
  },
}

/** What iOS offers to do with a picture, and the text without which it ends the app then. */
const EXPLAINED = {
  'com.apple.UIKit.activity.SaveToCameraRoll': 'NSPhotoLibraryAddUsageDescription',
  'com.apple.UIKit.activity.AssignToContact': 'NSContactsUsageDescription',
}

type Offer = { url?: string; excludedActivityTypes?: string[] }

function checkTexts({ url = '', excludedActivityTypes = [] }: Offer) {
  if (!url.endsWith('.png')) return
  for (const [activity, text] of Object.entries(EXPLAINED))
    if (!excludedActivityTypes.includes(activity) && !config.ios?.infoPlist?.[text])
      throw new Error(`${activity} ends an app without ${text}`)
}

/** RCTActionSheetManager.mm */
const ActionSheetManager = {
  showShareActionSheetWithOptions(
    content: Offer,
    _onError: unknown,
    onDone: (isDone: boolean, by: string | null) => void,
  ) {
    checkTexts(content)
    offered.shares.push(content)
    onDone(owner.shares, owner.shares ? 'com.apple.UIKit.activity.Message' : null)
  },
}

Object.assign(NativeModules, isAndroid ? { ShareModule } : { ActionSheetManager })

let pictures = 0

/** RNViewShotModule.java, RNViewShot.mm:212: iOS names the file by its path alone. */
export async function captureRef(view: RefObject<unknown>) {
  if (!view.current) throw new Error('findNodeHandle failed to resolve view=null')
  pictures += 1
  return isAndroid ? `file:///cache/capture${pictures}.png` : `/tmp/ReactNative/capture${pictures}.png`
}

/** SharingModule.kt:95 takes files only. */
export const sharing = {
  async shareAsync(url: string) {
    if (!url.startsWith('file:'))
      throw new Error("Only local file URLs are supported (expected scheme to be 'file')")
    offered.shares.push({ url })
  },
}

export const storeReview = {
  isAvailableAsync: async () => true,
  async requestReview() {},
}

export const localAuthentication = {
  hasHardwareAsync: async () => true,
  isEnrolledAsync: async () => true,
  authenticateAsync: async () => ({ success: true }),
}
