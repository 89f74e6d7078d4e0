import { useIsFocused } from 'expo-router'
import type { ReactNode } from 'react'
import { CallEndIntroModal } from './components/CallEndIntroModal'
import { CallScheduleSheet } from './components/CallScheduleSheet'
import { FakeIncomingCallBanner } from './components/FakeIncomingCallBanner'
import { PhoneCallCoachmark } from './components/PhoneCallCoachmark'
import { RoomCallButtons } from './components/RoomCallButtons'
import { useCallGate } from './hooks/useCallGate'
import { useCallInvitation } from './hooks/useCallInvitation'
import { useCallSchedule } from './hooks/useCallSchedule'
import { useDirectCall } from './hooks/useDirectCall'
import { markPhoneCallCoachmarkSeen } from './services/callFlags'
import type { ChatRoomCallValues } from './types'

type ChatRoomCalls = {
  /** Stand in a row at the right end of the room's dark header. */
  headerButtons: ReactNode
  /** Drawn last, in a view that fills the room. */
  overlays: ReactNode
}

/** What calls add to a chat room: ringing, booking, and the invitations to both. */
export function useChatRoomCalls(room: ChatRoomCallValues): ChatRoomCalls {
  const { characterKey, chatName } = room
  const isFocused = useIsFocused()
  const gate = useCallGate(room.callSessionId, room.onPermissionAsked)
  const handleStartDirectCall = useDirectCall(room, gate)
  const { sheet, openCallScheduleSheet } = useCallSchedule(room, gate)
  const { invitation, setInvitation } = useCallInvitation(room)
  if (!room.offersCalls) return { headerButtons: null, overlays: null }

  const call = () => {
    setInvitation(null)
    void markPhoneCallCoachmarkSeen()
    void handleStartDirectCall()
  }
  const book = (source: Parameters<typeof openCallScheduleSheet>[0]) => {
    setInvitation(null)
    void openCallScheduleSheet(source)
  }

  return {
    headerButtons: (
      <RoomCallButtons
        canCall={room.runtime !== null}
        busyWith={gate.busyWith}
        onCall={call}
        onSchedule={() => book('header_button')}
      />
    ),
    // Modals stand above every tab and screen, so they go when the room isn't in front.
    overlays: isFocused && (
      <>
        {invitation === 'banner' && (
          <FakeIncomingCallBanner
            characterKey={characterKey}
            characterName={chatName}
            onAccept={call}
            onDismiss={() => setInvitation('coachmark')}
          />
        )}
        <PhoneCallCoachmark visible={invitation === 'coachmark'} onDismiss={() => setInvitation(null)} />
        <CallEndIntroModal
          visible={invitation === 'bookNext' && !sheet.visible}
          characterKey={characterKey}
          characterName={chatName}
          onDismiss={() => book('auto_after_call')}
        />
        <CallScheduleSheet {...sheet} />
      </>
    ),
  }
}
