import { GoogleSignin, isErrorWithCode, statusCodes } from '@react-native-google-signin/google-signin'
import { buildEnv } from '@/core/buildEnv'
import { chooseTestIdentity, hasTestIdentities } from '@/platform/testIdentity'
import { type GoogleSignIn, GoogleSignInError, type GoogleSignInProblem } from './types'

const SCOPES = ['openid', 'profile', 'email']

const problems: Record<string, GoogleSignInProblem> = {
  [statusCodes.SIGN_IN_CANCELLED]: 'cancelled',
  [statusCodes.IN_PROGRESS]: 'inProgress',
  [statusCodes.PLAY_SERVICES_NOT_AVAILABLE]: 'noServices',
}

/** A client id of the build settings; nothing for an empty one or a placeholder. */
export const readOptionalGoogleEnv = (value: string) =>
  value && !value.startsWith('your-') ? value : undefined

const provider: GoogleSignIn = {
  configure() {
    const webClientId = readOptionalGoogleEnv(buildEnv.googleWebClientId)
    if (!webClientId) return false
    const iosClientId = readOptionalGoogleEnv(buildEnv.googleIosClientId)
    GoogleSignin.configure({ webClientId, iosClientId, scopes: SCOPES })
    return true
  },

  async signIn() {
    try {
      await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true })
      const result = await GoogleSignin.signIn()
      if (result.type === 'cancelled') throw new GoogleSignInError('cancelled')
      if (result.data.idToken) return { idToken: result.data.idToken }
      return await GoogleSignin.getTokens()
    } catch (error) {
      const problem = isErrorWithCode(error) ? problems[error.code] : undefined
      throw problem ? new GoogleSignInError(problem, { cause: error }) : error
    }
  },

  async signOut() {
    await GoogleSignin.signOut()
  },
}

const localAccounts: GoogleSignIn = {
  configure: () => true,
  async signIn() {
    const idToken = await chooseTestIdentity()
    if (!idToken) throw new GoogleSignInError('cancelled')
    return { idToken }
  },
  async signOut() {},
}

export const googleSignIn = hasTestIdentities() ? localAccounts : provider
