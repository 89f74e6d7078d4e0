import * as Apple from 'expo-apple-authentication'
import { Platform } from 'react-native'
import { chooseTestIdentity, hasTestIdentities } from '@/platform/testIdentity'
import type { AppleSignIn } from './types'

const { EMAIL, FULL_NAME } = Apple.AppleAuthenticationScope

export const appleSignIn: AppleSignIn = {
  isOffered: Platform.OS === 'ios',
  isAvailable: async () => hasTestIdentities() || Apple.isAvailableAsync(),
  async signIn() {
    if (hasTestIdentities()) {
      const idToken = await chooseTestIdentity()
      if (!idToken) throw Object.assign(new Error('Cancelled'), { code: 'ERR_REQUEST_CANCELED' })
      return { idToken, fullName: '' }
    }
    const { identityToken, fullName } = await Apple.signInAsync({ requestedScopes: [FULL_NAME, EMAIL] })
    const names = [fullName?.givenName, fullName?.familyName].filter(Boolean)
    return { idToken: identityToken, fullName: names.join(' ').trim() }
  },
  getCode: async () => (hasTestIdentities() ? null : (await Apple.signInAsync()).authorizationCode),
}
