import type { AppleSignIn } from './types'

export const appleSignIn: AppleSignIn = {
  isOffered: false,
  isAvailable: async () => false,
  signIn: async () => {
    throw new Error('Apple Sign-In is only available on iOS devices')
  },
}
