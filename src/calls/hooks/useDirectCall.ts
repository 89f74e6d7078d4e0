import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useLatestRef } from '@/core/useLatestRef'
import { confirmDialog } from '@/platform/dialog'
import { CallInvitationService, makeCallId } from '../callInvitationService'
import { CallPracticeProgressService } from '../callPracticeProgressService'
import { prepareCall } from '../services/loadCallPracticeScript'
import { callPracticeTracking } from '../services/tracking'
import { warnOfRoom } from '../services/warn'
import type { ChatRoomCallValues } from '../types'
import type { CallGate } from './useCallGate'

const AUTO_START_MS = 400

/** Lets the character ring, by hand or because the list's call button opened the room. Returns the former. */
export function useDirectCall(room: ChatRoomCallValues, gate: CallGate): () => Promise<void> {
  const { callSessionId: sessionId, chatName: callerName, characterKey } = room
  const { t } = useTranslation('common')

  const start = (entryPoint: 'chat_room_header' | 'chat_list') =>
    gate.pass('direct_call', async () => {
      const state = await CallPracticeProgressService.getState({ sessionId })
      if (!gate.isInFront()) return
      if (!state.canStartToday) {
        callPracticeTracking.trackDailyLimitBlock({ sessionId })
        return void confirmDialog({ title: '', text: t('chat.call.dailyLimitReached') })
      }
      const callId = makeCallId()
      prepareCall(callId, state)
      await CallInvitationService.startDirectCall({ sessionId, callId, callerName, characterKey, entryPoint })
    })

  const startByItself = useLatestRef(async () => {
    await start('chat_list').catch((error) => warnOfRoom('Auto-start call failed', error, { sessionId }))
    room.onAutoStartCallConsumed?.()
  })
  const isWanted = room.autoStartCall && room.offersCalls
  useEffect(() => {
    if (!isWanted) return
    const timer = setTimeout(() => startByItself.current(), AUTO_START_MS)
    return () => clearTimeout(timer)
  }, [isWanted, startByItself])

  return () =>
    start('chat_room_header').catch((error) => {
      warnOfRoom('Direct call start failed', error, { sessionId })
      if (gate.isInFront()) void confirmDialog({ title: '', text: t('chat.call.startFailed') })
    })
}
