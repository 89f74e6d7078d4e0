import { useRef } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native'
import { still } from '@/ui/moving'
import { spacing } from '@/ui/tokens'
import type { CallEvent, CallSession } from '../model/callSession'
import { CallBubble, TypingBubble } from './CallBubbles'
import { CallChoices } from './CallChoices'
import type { Speaker } from './CallerAvatar'
import type { Karaoke } from './DemoLines'

type Props = {
  session: CallSession
  speaker: Speaker
  playingUrl: string | null
  karaoke: Karaoke
  send: (event: CallEvent) => void
}

/** What has been said, and the learner's turn at its end, which stays in view. */
export function CallConversation({ session, speaker, playingUrl, karaoke, send }: Props) {
  const list = useRef<ScrollViewInstance>(null)
  const showEnd = () => list.current?.scrollToEnd({ animated: !still })
  return (
    <ScrollView
      ref={list}
      onContentSizeChange={showEnd}
      onLayout={showEnd}
      contentContainerStyle={styles.list}
    >
      {session.messages.map((message) => (
        <CallBubble
          key={message.id}
          {...speaker}
          message={message}
          isPlaying={playingUrl === message.audioUrl}
          isRecording={session.attempt !== null}
          send={send}
        />
      ))}
      {session.isTyping && <TypingBubble {...speaker} />}
      {session.choices.length > 0 && (
        <CallChoices
          choices={session.choices}
          selected={session.selected}
          playingUrl={playingUrl}
          karaoke={karaoke}
          onChoose={(index) => send({ type: 'choose', index })}
        />
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  list: { gap: spacing.lg, padding: spacing.lg, paddingBottom: spacing.sm },
})
