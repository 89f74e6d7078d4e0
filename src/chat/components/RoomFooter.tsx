import { type RefObject, useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, type TextInputInstance, View } from 'react-native'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { spacing } from '@/ui/tokens'
import { useTouchShield } from '@/ui/useTouchShield'
import type { ChatRoomController } from '../hooks/useChatRoom'
import { ChatInputBar } from './ChatInputBar'
import { ErrorBanner } from './ErrorBanner'
import { dark } from './look'
import { LaterButton, NoticeCard } from './NoticeCard'
import { TranslationCard } from './TranslationCard'
import { WritingPractice } from './WritingPractice'

/** Everything under the messages: the input or what takes its place, and what stands above it. */
export function RoomFooter({
  chat,
  inputRef,
}: {
  chat: ChatRoomController
  inputRef: RefObject<TextInputInstance | null>
}) {
  const { t } = useTranslation('common')
  const { state, gate, translation, mayReply, practice } = chat
  const { runtime, error, draft } = state
  const { reply } = translation
  const written = practice.practice?.mode === 'writing' ? practice.practice.reply : null
  const hasInput = !written && runtime !== null && state.phase !== 'completed'
  // The replies move to where the card or the practice has been.
  useTouchShield(written ? 'practice' : gate.isCardShown)
  const wasAsked = useRef(false)
  useEffect(() => {
    // The learner was about to write.
    if (wasAsked.current && !gate.isShut) inputRef.current?.focus()
    wasAsked.current = gate.isCardShown
  }, [gate.isShut, gate.isCardShown, inputRef])

  return (
    <View style={styles.footer}>
      {error && runtime && <ErrorBanner error={error} onDismiss={chat.dismissError} />}
      {written && (
        // In half of a phone's screen it is higher than the room.
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={styles.practice}
        >
          <WritingPractice
            key={written.id}
            reply={written}
            showRoman={chat.showRoman}
            onSend={practice.sendWritten}
            onClose={practice.close}
          />
        </ScrollView>
      )}
      {hasInput && gate.isCardShown && (
        <NoticeCard
          title={t('chat.notificationGate.title')}
          text={t('chat.notificationGate.subtitle')}
          corner={
            <IconButton
              icon={CloseIcon}
              size={20}
              color={dark.hint}
              label={t('common.close')}
              onPress={gate.dismiss}
              style={styles.close}
              testID="btn-chat-gate-dismiss"
            />
          }
          testID="chat-gate"
        >
          <Button title={t('chat.notificationGate.cta')} onPress={gate.allow} testID="btn-chat-gate-allow" />
          <LaterButton
            title={t('chat.notificationGate.without')}
            onPress={gate.dismiss}
            testID="btn-chat-gate-without"
          />
        </NoticeCard>
      )}
      {hasInput && reply && (
        <TranslationCard
          reply={reply}
          showRoman={chat.showRoman}
          canSend={mayReply}
          onSpeak={() => chat.speak(reply.ko)}
          onPractise={() => practice.speakTranslation(reply)}
          onSend={() => chat.sendText(reply)}
        />
      )}
      {hasInput && (
        <ChatInputBar
          inputRef={inputRef}
          text={draft}
          isChoosing={mayReply && runtime.pendingInteraction?.type === 'choices'}
          canSend={mayReply}
          isTranslating={translation.isTranslating}
          onGatePress={gate.isShut ? gate.showCard : undefined}
          onChangeText={chat.setDraft}
          onTranslate={() => void translation.translate()}
          onSend={() => chat.sendText({ ko: draft.trim() })}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  footer: {
    flexShrink: 1,
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingTop: spacing.xs,
    paddingBottom: spacing.md,
  },
  practice: { flexGrow: 0 },
  close: { margin: -spacing.sm },
})
