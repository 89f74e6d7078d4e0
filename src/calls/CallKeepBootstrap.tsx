import { useEffect } from 'react'
import { LoggerService } from '@/core/loggerService'
import { registerSignInHandlers } from '@/learner/signInHandlers'
import { device } from '@/platform/device'
import { CallInvitationService } from './callInvitationService'

/** Tells incoming calls when their screen can be opened. */
export function CallKeepBootstrap() {
  useEffect(() => {
    LoggerService.info('CallKeepBootstrap', 'Bootstrap effect mounted', {
      platform: device.os,
      trigger: 'mount',
    })
    return registerSignInHandlers({
      onRoutingReady: (isReady) => CallInvitationService.setAuthRoutingReady(isReady),
    })
  }, [])
  return null
}
