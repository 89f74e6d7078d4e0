import { isAvailableAsync, shareAsync } from 'expo-sharing'
import { Platform, Share as Sheet } from 'react-native'
import { captureRef } from 'react-native-view-shot'
import type { CaptureView, Share } from './types'

export const captureView: CaptureView = (view) =>
  captureRef(view, { format: 'png', quality: 1, result: 'tmpfile' })

/** To make a picture a contact's, an iPhone wants a text as for the photos, and ends the app without one. */
const excludedActivityTypes = ['com.apple.UIKit.activity.AssignToContact']

export const share: Share = async ({ text, title, url, imageUri }) => {
  if (imageUri && Platform.OS === 'android' && (await isAvailableAsync())) {
    // Its own sheet takes text alone; the picture says it all.
    await shareAsync(imageUri, { mimeType: 'image/png', dialogTitle: title ?? text })
    return 'shared'
  }
  // An address is a field of its own on iOS only.
  const message = url && Platform.OS === 'android' && !text.includes(url) ? `${text}\n${url}` : text
  const { action } = await Sheet.share(
    { message, title, url: imageUri ?? url },
    { dialogTitle: title, excludedActivityTypes },
  )
  return action === Sheet.dismissedAction ? 'dismissed' : 'shared'
}
