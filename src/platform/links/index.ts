import { Linking } from 'react-native'

export const links = {
  canOpen: (url: string): Promise<boolean> => Linking.canOpenURL(url),
  open: async (url: string): Promise<void> => {
    await Linking.openURL(url)
  },
  /** The app's own page in the system settings. */
  openSettings: (): Promise<void> => Linking.openSettings(),
}
