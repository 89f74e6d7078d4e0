import { useMemo, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard, StyleSheet, type TextInputInstance, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useChatRoomCalls } from '@/calls/useChatRoomCalls'
import { ChatEvents } from '@/core/analyticsEvents'
import { ChatExitSurveyModal } from '@/feedback/ChatExitSurveyModal'
import { useChatExitSurvey } from '@/feedback/useChatExitSurvey'
import { CenterToast } from '@/ui/CenterToast'
import { SystemBack } from '@/ui/SystemBack'
import { semanticColors } from '@/ui/semanticColors'
import { useFollowingFocus } from '@/ui/useFollowingFocus'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { PracticeSheets } from '../components/PracticeSheets'
import { RoomConversation } from '../components/RoomConversation'
import { RoomFooter } from '../components/RoomFooter'
import { RoomHeader } from '../components/RoomHeader'
import { RoomSwitches } from '../components/RoomSwitches'
import { useChatRoom } from '../hooks/useChatRoom'
import { type Room, trackingPropertiesOf } from '../model/room'

type ChatRoomScreenProps = {
  userId: string
  sessionId: string
  callSessionId?: string | null
  source?: Room['source']
  characterId: string
  /** The character's key. */
  chatId: string
  chatName: string
  cameFromCall?: boolean
  autoStartCall?: boolean
  onAutoStartCallConsumed?: () => void
  onClose: () => void
  onOpenStories: () => void
}

/** One conversation with one character. Another learner or session needs another instance. */
export function ChatRoomScreen(props: ChatRoomScreenProps) {
  const { userId, sessionId, callSessionId, source = 'episode_chat', characterId, chatId, chatName } = props
  const { t } = useTranslation('common')
  const { top, bottom } = useSafeAreaInsets()
  const keyboard = useKeyboardOffset()
  const input = useRef<TextInputInstance>(null)
  const page = useFollowingFocus()
  const room = useMemo(
    () => ({ userId, sessionId, characterId, characterKey: chatId, chatName, source }),
    [userId, sessionId, characterId, chatId, chatName, source],
  )
  const chat = useChatRoom(room)
  const exit = useChatExitSurvey({ trackingProperties: trackingPropertiesOf(room), onLeave: props.onClose })
  const calls = useChatRoomCalls({
    sessionId,
    callSessionId: callSessionId ?? sessionId,
    offersCalls: source === 'episode_chat' || !!callSessionId,
    characterKey: chatId,
    chatName,
    runtime: chat.state.runtime,
    cameFromCall: props.cameFromCall ?? false,
    autoStartCall: props.autoStartCall ?? false,
    onAutoStartCallConsumed: props.onAutoStartCallConsumed,
    onPermissionAsked: chat.gate.refresh,
  })

  const leave = () => {
    Keyboard.dismiss()
    // Nobody is asked how a chat was that never came.
    if (chat.state.runtime) void exit.requestExit()
    else props.onClose()
  }
  const compose = () => {
    chat.track(ChatEvents.COMPOSE_OWN_TAP)
    if (chat.gate.isShut) chat.gate.showCard()
    else input.current?.focus()
  }
  const openStories = () => {
    chat.track(ChatEvents.COMPLETION_DRAMA_CTA_CLICK)
    props.onOpenStories()
  }

  return (
    <View ref={page} style={styles.page} testID="screen-chat-room">
      {chat.isFocused && <SystemBack onBack={leave} />}
      <View style={[styles.page, { paddingTop: top, paddingBottom: Math.max(bottom, keyboard) }]}>
        <RoomHeader room={room} buttons={calls.headerButtons} onBack={leave} />
        {chat.state.runtime && keyboard === 0 && (
          <RoomSwitches
            mode={chat.practice.mode}
            showRoman={chat.showRoman}
            onChooseMode={chat.practice.chooseMode}
            onToggleRoman={chat.toggleRoman}
          />
        )}
        <RoomConversation
          room={room}
          chat={chat}
          isKeyboardUp={keyboard > 0}
          onCompose={compose}
          onOpenStories={openStories}
        />
        <RoomFooter chat={chat} inputRef={input} />
      </View>
      <CenterToast visible={chat.isPreparing} title={chatName} message={t('chat.preparingToast')} />
      <PracticeSheets practice={chat.practice} showRoman={chat.showRoman} />
      <ChatExitSurveyModal {...exit.survey} />
      {calls.overlays}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.night } })
