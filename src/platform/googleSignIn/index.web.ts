import { BackHandler } from 'react-native'
import { reach } from '@/core/reach'
import { SUPABASE_URL } from '@/core/runtimeConfig'
import { raiseTouchShield } from '../touchShield'
import { type GoogleSignIn, GoogleSignInError } from './types'

/**
 * A browser signs in with the test identities of the embedded backend: a page to choose an account from,
 * laid over the app. A backend that does not offer them can't be signed in to from a browser.
 */
const PAGE = `${SUPABASE_URL}/test-identity?provider=google`
const ANSWER_MS = 15_000

let isOpen = false

async function assertOffered(): Promise<void> {
  const isPage = await reach(ANSWER_MS, async (signal) => {
    const page = await fetch(PAGE, { signal })
    return page.ok && (await page.text()).includes('test-identity')
  })
  if (!isPage) throw new Error('Google Sign-In is not available in this browser')
}

function chooseAccount(): Promise<string> {
  const frame = document.createElement('iframe')
  frame.src = PAGE
  frame.title = 'Choose a Google account'
  frame.dataset.testid = 'google-account-chooser'
  frame.style.cssText =
    'position:fixed;inset:0;width:100%;height:100%;border:0;z-index:100000;background:#f6f6f8'

  return new Promise<string>((resolve, reject) => {
    const finish = (idToken: string | null) => {
      window.removeEventListener('message', onMessage)
      window.removeEventListener('keydown', onKey)
      back.remove()
      frame.remove()
      if (idToken) resolve(idToken)
      else reject(new GoogleSignInError('cancelled'))
    }
    const onMessage = ({ source, data }: MessageEvent) => {
      if (source === frame.contentWindow && data?.source === 'test-identity') finish(data.idToken ?? null)
    }
    const onKey = ({ key }: KeyboardEvent) => {
      if (key === 'Escape') finish(null)
    }
    window.addEventListener('message', onMessage)
    window.addEventListener('keydown', onKey)
    const back = BackHandler.addEventListener('hardwareBackPress', () => {
      finish(null)
      return true
    })
    frame.onload = () => {
      frame.contentWindow?.focus()
      frame.contentDocument?.addEventListener('keydown', onKey)
    }
    document.body.append(frame)
    raiseTouchShield()
  })
}

export const googleSignIn: GoogleSignIn = {
  configure: () => true,

  async signIn() {
    if (isOpen) throw new GoogleSignInError('inProgress')
    isOpen = true
    try {
      await assertOffered()
      return { idToken: await chooseAccount() }
    } finally {
      isOpen = false
    }
  },

  async signOut() {},
}
