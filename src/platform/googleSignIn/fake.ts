import type { GoogleSignIn, GoogleTokens } from './types'

/** Answers with what the test has put into `next`: tokens, or an error to throw. */
export const googleSignInScript = {
  isConfigured: true,
  next: { idToken: null } as GoogleTokens | Error,
  signOuts: 0,
}

export const googleSignIn: GoogleSignIn = {
  configure: () => googleSignInScript.isConfigured,
  async signIn() {
    if (googleSignInScript.next instanceof Error) throw googleSignInScript.next
    return googleSignInScript.next
  },
  async signOut() {
    googleSignInScript.signOuts += 1
  },
}
