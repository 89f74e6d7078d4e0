import { isAvailableAsync, shareAsync } from 'expo-sharing'
import { Platform, Share as Sheet } from 'react-native'
import { captureRef } from 'react-native-view-shot'
import type { CaptureView, Share } from './types'

export const captureView: CaptureView = (view) =>
  captureRef(view, { format: 'png', quality: 1, result: 'tmpfile' })

export const share: Share = async ({ text, title, url, imageUri }) => {
  if (imageUri && Platform.OS === 'android' && (await isAvailableAsync())) {
    // Its own sheet takes text alone; the picture says it all.
    await shareAsync(imageUri, { mimeType: 'image/png', dialogTitle: title ?? text })
    return 'shared'
  }
  // An address is a field of its own on iOS only.
  const message = url && Platform.OS === 'android' && !text.includes(url) ? `${text}\n${url}` : text
  const { action } = await Sheet.share({ message, title, url: imageUri ?? url }, { dialogTitle: title })
  return action === Sheet.dismissedAction ? 'dismissed' : 'shared'
}
