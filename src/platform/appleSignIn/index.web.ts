import type { AppleSignIn } from './types'

const refuse = async () => {
  throw new Error('Apple Sign-In is only available on iOS devices')
}

export const appleSignIn: AppleSignIn = {
  isOffered: false,
  isAvailable: async () => false,
  signIn: refuse,
  getCode: refuse,
}
