import { router, useIsFocused, useLocalSearchParams } from 'expo-router'
import { useEffect, useRef, useState } from 'react'
import { type RawRouteParams, readStringParam } from '@/navigation/routeParamReaders'
import { buildChatCallHref, buildChatSessionHref } from '@/navigation/routerHrefs'
import { startVibration } from '@/platform/vibration'

const RINGING_MS = 30_000
const PATTERN = [0, 800, 600, 800, 600]

/** Rings until the first answer, or for half a minute. Under another screen it keeps still and leads nowhere. */
export function useRinging() {
  const params: RawRouteParams = useLocalSearchParams()
  const read = (name: string) => readStringParam(params[name])
  const isFocused = useIsFocused()
  const [answer, setAnswer] = useState<'accept' | 'decline' | null>(null)
  const hasLeft = useRef(false)

  useEffect(() => {
    const timer = setTimeout(() => setAnswer((first) => first ?? 'decline'), RINGING_MS)
    return () => clearTimeout(timer)
  }, [])

  useEffect(() => (isFocused && !answer ? startVibration(PATTERN) : undefined), [isFocused, answer])

  useEffect(() => {
    if (!answer || !isFocused || hasLeft.current) return
    hasLeft.current = true
    const sessionId = read('sessionId')
    if (answer === 'decline' && router.canGoBack()) return router.back()
    // Back to the tabs that lie beneath: in this screen's place they would be opened a second time.
    router.dismissTo(
      answer === 'accept' && sessionId
        ? buildChatCallHref({
            sessionId,
            callId: read('callId'),
            source: read('source') === 'scheduled' ? 'scheduled' : 'direct',
            entryPoint: read('entryPoint'),
          })
        : buildChatSessionHref({}),
    )
  })

  return {
    callerName: read('callerName') ?? 'Zuvo AI',
    characterKey: read('characterKey'),
    isFocused,
    accept: () => setAnswer((first) => first ?? 'accept'),
    decline: () => setAnswer((first) => first ?? 'decline'),
  }
}
