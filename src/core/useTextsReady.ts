import { useEffect, useState } from 'react'
import { i18n, languageReady } from './i18n'

const LIMIT_MS = 3000

/** Whether the first screen can speak the learner's language. Where its texts don't come, English does. */
export function useTextsReady(): boolean {
  const [isReady, setIsReady] = useState(() => i18n.hasResourceBundle(i18n.language, 'common'))
  useEffect(() => {
    if (isReady) return
    const finish = () => setIsReady(true)
    const timer = setTimeout(finish, LIMIT_MS)
    void languageReady.then(finish)
    return () => clearTimeout(timer)
  }, [isReady])
  return isReady
}
