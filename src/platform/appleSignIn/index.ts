import * as Apple from 'expo-apple-authentication'
import { Platform } from 'react-native'
import type { AppleSignIn } from './types'

const { EMAIL, FULL_NAME } = Apple.AppleAuthenticationScope

export const appleSignIn: AppleSignIn = {
  isOffered: Platform.OS === 'ios',
  isAvailable: () => Apple.isAvailableAsync(),
  async signIn() {
    const { identityToken, fullName } = await Apple.signInAsync({ requestedScopes: [FULL_NAME, EMAIL] })
    const names = [fullName?.givenName, fullName?.familyName].filter(Boolean)
    return { idToken: identityToken, fullName: names.join(' ').trim() }
  },
}
