import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type ViewInstance } from 'react-native'
import { followTo } from '@/platform/screenReader'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/EmptyState'
import { ClapperboardIcon, OfflineIcon } from '@/ui/icons'
import { spacing } from '@/ui/tokens'
import { useRetryOnReconnect } from '@/ui/useRetryOnReconnect'
import { WaitingPage } from '@/ui/WaitingPage'
import type { ChatRoomController } from '../hooks/useChatRoom'
import { visibleMessages } from '../model/conversation'
import type { Room } from '../model/room'
import { ChatPendingInteractionCard } from './ChatPendingInteractionCard'
import { LinkCard } from './LinkCard'
import { dark } from './look'
import { MessageBubble, TypingBubble } from './MessageBubble'
import { MessageList } from './MessageList'
import { ReplySuggestions } from './ReplySuggestions'

type Props = {
  room: Room
  chat: ChatRoomController
  isKeyboardUp: boolean
  onCompose: () => void
  onOpenStories: () => void
}

/** The messages, and under the last one what the learner can answer. */
export function RoomConversation({ room, chat, isKeyboardUp, onCompose, onOpenStories }: Props) {
  const { t } = useTranslation('common')
  const { state, showRoman } = chat
  const { phase, runtime } = state
  useRetryOnReconnect(!runtime && phase !== 'opening', chat.retry)
  const newest = useRef<ViewInstance>(null)
  const hasSent = useRef(false)
  const isAtRest = chat.mayReply || phase === 'completed'
  // What the learner has pressed is gone: keyboard and screen reader go on from the answer.
  useEffect(() => {
    if (isAtRest && hasSent.current) followTo(newest.current)
    hasSent.current = !isAtRest && (hasSent.current || phase === 'sending')
  }, [isAtRest, phase])
  if (!runtime) {
    if (phase === 'opening') return <WaitingPage dark testID="chat-room-waiting" />
    return (
      <EmptyState dark icon={OfflineIcon} title={t('chat.error.load')} testID="chat-room-failed">
        <Button title={t('waiting.retry')} onPress={chat.retry} testID="btn-chat-room-retry" />
      </EmptyState>
    )
  }
  const messages = visibleMessages(state)
  const { pendingInteraction, suggestions } = runtime
  // What stands at the lower edge needs the room: the newest message must stay in view.
  const isCrowded =
    isKeyboardUp ||
    chat.practice.practice?.mode === 'writing' ||
    chat.gate.isCardShown ||
    !!chat.translation.reply
  return (
    <MessageList newest={`${messages.at(-1)?.id} ${isCrowded}`}>
      <AppText variant="caption" center style={styles.title}>
        {runtime.chatTitle}
      </AppText>
      <View role="log">
        {messages.map((message, place) => (
          <View key={message.id} ref={place === messages.length - 1 ? newest : undefined} collapsable={false}>
            <MessageBubble
              message={message}
              characterKey={room.characterKey}
              isFirst={messages[place - 1]?.role !== message.role}
              showRoman={showRoman}
              isLoadingSound={chat.loadingText === message.ko}
              onSpeak={chat.speak}
            />
          </View>
        ))}
      </View>
      {(phase === 'sending' || phase === 'revealing') && (
        <TypingBubble
          name={room.chatName}
          characterKey={room.characterKey}
          isFirst={messages.at(-1)?.role !== 'character'}
        />
      )}
      {/* Hidden, not taken away, while its answer travels: after a failure a card stands as it was left. */}
      {(chat.mayReply || phase === 'sending') && (
        <View key={runtime.sceneId} style={[styles.replies, (isCrowded || !chat.mayReply) && styles.hidden]}>
          {pendingInteraction ? (
            <ChatPendingInteractionCard
              interaction={pendingInteraction}
              showRoman={showRoman}
              {...chat.cards}
            />
          ) : (
            suggestions.length > 0 && (
              <ReplySuggestions
                suggestions={suggestions}
                showRoman={showRoman}
                onChoose={chat.practice.pick}
                onCompose={onCompose}
              />
            )
          )}
        </View>
      )}
      {phase === 'completed' && (
        <View style={styles.replies}>
          <LinkCard
            icon={ClapperboardIcon}
            title={t('chat.dramaCta.title')}
            subtitle={t('chat.dramaCta.subtitle')}
            onPress={onOpenStories}
            testID="chat-drama-cta"
          />
        </View>
      )}
    </MessageList>
  )
}

const styles = StyleSheet.create({
  title: { marginTop: spacing.sm, color: dark.hint },
  replies: { marginTop: spacing.lg },
  hidden: { display: 'none' },
})
