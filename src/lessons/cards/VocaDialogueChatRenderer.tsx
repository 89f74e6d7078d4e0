import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { PronunciationAssessmentModal } from '@/speech/PronunciationAssessmentModal'
import { Button } from '@/ui/Button'
import { LinearGradient } from '@/ui/LinearGradient'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { AnimatedBubble, TypingIndicator } from '../components/dialogue/ChatBubble'
import { ChatHeader, ChatSettings } from '../components/dialogue/ChatHeader'
import { ChatMessages } from '../components/dialogue/ChatMessages'
import { PicturePreview } from '../components/dialogue/PicturePreview'
import { ReplyComposer } from '../components/dialogue/ReplyComposer'
import { TUTOR } from '../components/dialogue/tutor'
import { useDialogueChat } from '../hooks/useDialogueChat'
import { useTutorVoice } from '../hooks/useTutorVoice'
import { getChatRows, getCurrentReply } from '../model/dialogueChat'
import type { LessonCardProps } from './cardContract'

/** A chat with the tutor: read a few lines, then reply by typing or speaking. */
export function VocaDialogueChatRenderer({
  item,
  onAnswerSelect,
  onDialogueComplete,
}: LessonCardProps<'Voca_dialogue_chat'>) {
  const { chat, send } = useDialogueChat(item, onAnswerSelect)
  const voice = useTutorVoice(TUTOR.key)
  const [showRomanization, setShowRomanization] = useState(true)
  const [isPictureOpen, setPictureOpen] = useState(false)
  const { isLow } = useAppWindow()
  const { stage } = chat
  const reply = getCurrentReply(chat)
  const isWriting = stage === 'writing' || stage === 'sending'
  const answer = () => send({ type: 'reply' })
  const { stop } = voice
  useEffect(() => {
    // The microphone must not hear the tutor.
    if (stage === 'speaking') stop()
  }, [stage, stop])

  return (
    <LinearGradient colors={['#FFFFFF', '#FFF4F2']} style={styles.chat}>
      {/* On a small phone the keyboard takes its place. */}
      {!(isWriting && isLow) && <ChatHeader />}
      <ChatSettings
        mode={chat.hasChosenMode ? chat.mode : null}
        onModeChange={(mode) => send({ type: 'switchMode', mode })}
        showRomanization={showRomanization}
        onToggleRomanization={() => setShowRomanization(!showRomanization)}
      />
      <ChatMessages
        rows={getChatRows(chat)}
        item={item}
        showRomanization={showRomanization}
        spokenLine={voice.spokenLine}
        onSpeak={voice.speak}
        onReply={answer}
        onOpenPicture={() => setPictureOpen(true)}
      />
      {stage === 'done' && <ContinueDock onPress={onDialogueComplete} />}
      {reply && (stage === 'ready' || stage === 'choosing' || stage === 'speaking' || isWriting) && (
        <ReplyComposer
          key={chat.answered}
          reply={reply}
          stage={stage}
          showRomanization={showRomanization}
          onReply={answer}
          onChooseMode={(mode) => send({ type: 'chooseMode', mode })}
          onSend={() => send({ type: 'send' })}
          onCantSpeak={() => send({ type: 'cantSpeak' })}
        />
      )}
      {reply && (
        <PronunciationAssessmentModal
          visible={stage === 'speaking'}
          koreanText={reply.text}
          romanText={reply.romanization}
          englishText={reply.meaning}
          onClose={() => send({ type: 'closeSpeaking' })}
          onResult={({ isCorrect }) => isCorrect && send({ type: 'spoken' })}
          showSkip="always"
          onSkip={() => send({ type: 'cantSpeak' })}
          autoStart
          autoCloseOnSuccess
          mode="light"
          variant="modal"
          context="conversation"
        />
      )}
      {isPictureOpen && <PicturePreview source={item.sceneImage} onClose={() => setPictureOpen(false)} />}
    </LinearGradient>
  )
}

function ContinueDock({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation('lessons')
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.dock, { paddingBottom: bottom + spacing.md }]}>
      <AnimatedBubble style={styles.nextBubble}>
        <PressableScale
          accessibilityLabel={t('screens.lessonContent.continue')}
          onPress={onPress}
          style={styles.next}
          testID="btn-dialogue-next"
        >
          <TypingIndicator color={semanticColors.white} />
        </PressableScale>
      </AnimatedBubble>
      <Button title={t('screens.lessonContent.continue')} onPress={onPress} testID="btn-dialogue-continue" />
    </View>
  )
}

const styles = StyleSheet.create({
  chat: { flex: 1 },
  dock: { gap: spacing.md, paddingHorizontal: spacing.screen, paddingTop: spacing.xs },
  nextBubble: {
    alignSelf: 'flex-end',
    paddingHorizontal: 0,
    paddingVertical: 0,
    borderBottomRightRadius: 6,
    backgroundColor: semanticColors.point,
  },
  next: { width: 56, height: 44, alignItems: 'center', justifyContent: 'center' },
})
