import { CodedError } from 'expo-modules-core'
import { NativeModules, Platform } from 'react-native'

/** What the owner does with the sheet that asks for an account. */
export const accountSheet: { answer: 'signIn' | 'cancel' } = { answer: 'signIn' }

const codes = {
  // RNGoogleSigninModule.java:81, RNGoogleSignin.mm:35
  SIGN_IN_CANCELLED: Platform.OS === 'android' ? '12501' : '-5',
  SIGN_IN_REQUIRED: Platform.OS === 'android' ? '4' : '-4',
  IN_PROGRESS: 'ASYNC_OP_IN_PROGRESS',
  PLAY_SERVICES_NOT_AVAILABLE: 'PLAY_SERVICES_NOT_AVAILABLE',
}

let isConfigured = false

NativeModules.RNGoogleSignin = {
  getConstants: () => codes,
  async configure() {
    isConfigured = true
  },
  playServicesAvailable: async () => true,
  async signIn() {
    if (!isConfigured) throw new CodedError('signIn', 'apiClient is null - call configure() first')
    if (accountSheet.answer === 'cancel')
      throw new CodedError(codes.SIGN_IN_CANCELLED, 'Sign in action cancelled')
    return { idToken: 'from-google', user: { email: 'owner@test.example' }, scopes: [], serverAuthCode: null }
  },
  async signOut() {
    return null
  },
}

/** AppleAuthenticationRequest.swift, AppleAuthenticationExceptions.swift. A name comes with the first sign-in alone. */
export const appleAuthentication = {
  isAvailableAsync: async () => Platform.OS === 'ios',
  async requestAsync() {
    if (accountSheet.answer === 'cancel')
      throw new CodedError('ERR_REQUEST_CANCELED', 'The user canceled the authorization attempt')
    return {
      user: 'owner',
      authorizationCode: 'once',
      identityToken: 'from-apple',
      fullName: { givenName: null, familyName: null },
      email: null,
    }
  },
}
