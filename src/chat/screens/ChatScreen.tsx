import { StyleSheet, View } from 'react-native'
import { CallPracticeScreen } from '@/calls/CallPracticeScreen'
import { ClockColor } from '@/ui/ClockColor'
import { semanticColors } from '@/ui/semanticColors'
import { WaitingPage } from '@/ui/WaitingPage'
import { useChatTab } from '../hooks/useChatTab'
import { ChatListScreen } from './ChatListScreen'
import { ChatRoomScreen } from './ChatRoomScreen'

function Content({ route, userId, entrypoint, ...tab }: ReturnType<typeof useChatTab>) {
  const { sessionId, isCall, call } = route
  if (isCall && sessionId)
    return (
      <CallPracticeScreen
        key={`${sessionId} ${call.callId}`}
        sessionId={sessionId}
        caller={entrypoint?.character}
        {...call}
      />
    )
  if (tab.isLooking) return <WaitingPage dark onBack={tab.close} testID="chat-looking" />
  if (!entrypoint || !userId)
    return <ChatListScreen section={tab.section} onChooseSection={tab.setSection} onOpen={tab.open} />
  return (
    <ChatRoomScreen
      key={`${userId} ${entrypoint.id}`}
      userId={userId}
      sessionId={entrypoint.id}
      callSessionId={entrypoint.callPracticeSessionId}
      source="scene_chat"
      characterId={entrypoint.characterId}
      chatId={entrypoint.character.key}
      chatName={entrypoint.character.romanName}
      cameFromCall={route.cameFromCall}
      autoStartCall={tab.autoStartCall}
      onAutoStartCallConsumed={tab.consumeAutoStart}
      onClose={tab.close}
      onOpenStories={tab.openStories}
    />
  )
}

/** The chat tab: a call, a room or the list, as its address says. */
export function ChatScreen() {
  const tab = useChatTab()
  return (
    <View style={styles.page} testID="screen-chat">
      {tab.isFocused && <ClockColor color="light" />}
      <Content {...tab} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: semanticColors.night } })
