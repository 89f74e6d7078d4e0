import { Redirect, useLocalSearchParams } from 'expo-router'
import { useEffect, useRef } from 'react'
import { CallInvitationService } from '@/calls/callInvitationService'
import { LoggerService } from '@/core/loggerService'
import { wait } from '@/core/wait'
import { type RawRouteParams, readNumberParam, readStringParam } from '@/navigation/routeParamReaders'
import { buildHomeHref } from '@/navigation/routerHrefs'

const RING_MS = 45_000

async function ring(params: RawRouteParams): Promise<void> {
  await wait(Math.max(0, readNumberParam(params.delayMs) ?? 0))
  try {
    await CallInvitationService.displayIncomingCall({
      sessionId: readStringParam(params.sessionId) ?? 'callkit-dev-session',
      callId: readStringParam(params.callId),
      callerName: readStringParam(params.callerName) ?? 'rovizura',
      source: 'scheduled',
      timeoutMs: RING_MS,
    })
  } catch (error) {
    LoggerService.warn('CallKitDevRoute', 'Incoming CallKit test failed', { error })
  }
}

/** Starts or ends a call from a link. It shows nothing and leads home; the call comes wherever the app is by then. */
export function CallKitDevRoute() {
  const params = useLocalSearchParams() as RawRouteParams
  const hasActed = useRef(false)
  useEffect(() => {
    if (hasActed.current) return
    hasActed.current = true
    const [auto, uuid] = [params.auto, params.uuid].map(readStringParam)
    if (auto === 'incoming') void ring(params)
    if (auto === 'end' && uuid) CallInvitationService.dismissNativeCallForDebug(uuid)
  }, [params])
  return <Redirect href={buildHomeHref()} />
}
