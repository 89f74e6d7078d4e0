import type { Attribution } from './types'

/**
 * No install-attribution service is bound to the app yet: it knows the links that open it, gets no records and
 * makes no tracking links.
 */
export function createAttribution(listenToSystem: (openedLink: (url: string) => void) => void): Attribution {
  const early: string[] = []
  let tell: ((url: string) => void) | undefined
  const openedLink = (url: string) => {
    if (tell) tell(url)
    else early.push(url)
  }
  return {
    onDeepLink: (listener) => {
      if (!tell) listenToSystem(openedLink)
      tell = listener
      for (const url of early.splice(0)) listener(url)
    },
    onAttribution: () => {},
    openedLink,
    createLink: async () => undefined,
  }
}
