import type { ImageSource } from 'expo-image'
import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { CharacterPicture } from '@/characters/CharacterPicture'
import type { VocaDialogueChatItem } from '@/core/records/lesson'
import { AppText } from '@/ui/AppText'
import { Image } from '@/ui/Image'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { getAiMessageMeta } from '../../model/aiMessageMeta'
import type { ChatRow } from '../../model/dialogueChat'
import { SpeakerIcon } from '../icons'
import { AnimatedBubble, MessageMeta, TypingIndicator } from './ChatBubble'
import { TUTOR } from './tutor'

type ChatMessagesProps = {
  rows: ChatRow[]
  item: VocaDialogueChatItem
  showRomanization: boolean
  /** The line that the tutor is saying. */
  spokenLine: string | null
  onSpeak: (text: string) => void
  onReply: () => void
  onOpenPicture: () => void
}

/** The conversation; it follows its newest message. */
export function ChatMessages({ rows, ...props }: ChatMessagesProps) {
  const list = useRef<ScrollViewInstance>(null)
  const follow = () => list.current?.scrollToEnd({ animated: true })
  return (
    <ScrollView
      ref={list}
      onLayout={follow}
      onContentSizeChange={follow}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.messages}
      accessibilityLiveRegion="polite"
    >
      {rows.map((row) => (
        <Row key={row.id} row={row} {...props} />
      ))}
    </ScrollView>
  )
}

function Row({
  row,
  item,
  showRomanization,
  spokenLine,
  onSpeak,
  onReply,
  onOpenPicture,
}: Omit<ChatMessagesProps, 'rows'> & { row: ChatRow }) {
  const { t } = useTranslation('lessons')
  switch (row.kind) {
    case 'tutor': {
      const meta = getAiMessageMeta(row.text, item)
      return (
        <TutorRow withAvatar={row.withAvatar}>
          <AnimatedBubble style={[styles.tutor, row.isCorrection && styles.correction]}>
            <AppText testID="dialogue-tutor-line" style={styles.text}>
              {row.text}
            </AppText>
            <MessageMeta
              romanization={showRomanization ? meta.romanization : undefined}
              translation={meta.meaning}
            />
          </AnimatedBubble>
          <TutorSpeakerButton text={row.text} isSpeaking={spokenLine === row.text} onSpeak={onSpeak} />
        </TutorRow>
      )
    }
    case 'typing':
      return (
        <TutorRow withAvatar={row.withAvatar}>
          <AnimatedBubble style={[styles.tutor, styles.typing]}>
            <TypingIndicator />
          </AnimatedBubble>
        </TutorRow>
      )
    case 'picture':
      return (
        <TutorRow withAvatar={false}>
          <AnimatedBubble style={styles.pictureBubble}>
            <PressableScale
              accessibilityRole="imagebutton"
              accessibilityLabel={t('dialogue.openImage')}
              onPress={onOpenPicture}
              testID="dialogue-picture"
            >
              <Image source={item.sceneImage as ImageSource} contentFit="cover" style={styles.picture} />
            </PressableScale>
          </AnimatedBubble>
        </TutorRow>
      )
    case 'learner':
      return (
        <AnimatedBubble style={styles.learner}>
          <AppText weight="medium" color="white" testID="dialogue-learner-line" style={styles.text}>
            {row.text}
          </AppText>
        </AnimatedBubble>
      )
    case 'suggestion':
      return (
        <AnimatedBubble style={styles.suggestionPlace}>
          <PressableScale
            accessibilityLabel={row.text}
            onPress={onReply}
            style={styles.suggestion}
            testID="btn-dialogue-reply"
          >
            <AppText weight="semibold" numberOfLines={1} style={[styles.text, styles.suggestionText]}>
              {row.text}
            </AppText>
          </PressableScale>
        </AnimatedBubble>
      )
  }
}

function TutorRow({ withAvatar, children }: { withAvatar: boolean; children: React.ReactNode }) {
  return (
    <View style={[styles.row, !withAvatar && styles.closeRow]}>
      {withAvatar ? <CharacterPicture characterKey={TUTOR.key} size={AVATAR} /> : <View style={styles.gap} />}
      <View style={styles.frame}>{children}</View>
    </View>
  )
}

function TutorSpeakerButton({
  text,
  isSpeaking,
  onSpeak,
}: {
  text: string
  isSpeaking: boolean
  onSpeak: (text: string) => void
}) {
  const { t } = useTranslation('lessons')
  return (
    <PressableScale
      accessibilityLabel={t('dialogue.playAudio')}
      onPress={() => onSpeak(text)}
      style={styles.speakerTarget}
      testID="btn-dialogue-speaker"
    >
      <View style={[styles.speaker, isSpeaking && styles.speakerOn]}>
        <SpeakerIcon
          size={15}
          strokeWidth={2.4}
          color={isSpeaking ? semanticColors.white : semanticColors.inkSoft}
        />
      </View>
    </PressableScale>
  )
}

const AVATAR = 28

const styles = StyleSheet.create({
  list: { flex: 1 },
  messages: { flexGrow: 1, paddingHorizontal: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing.lg },
  row: { flexDirection: 'row', marginTop: spacing.md, gap: spacing.sm },
  closeRow: { marginTop: 6 },
  gap: { width: AVATAR },
  frame: { flexShrink: 1, maxWidth: '85%', flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: 18, lineHeight: 27 },
  tutor: { borderBottomLeftRadius: 6, backgroundColor: '#F1EDEC' },
  correction: { backgroundColor: '#FFDCDC' },
  typing: { width: 52, paddingHorizontal: 0 },
  pictureBubble: { paddingHorizontal: 0, paddingVertical: 0 },
  picture: { width: 156, height: 156, borderRadius: radius.xl, backgroundColor: semanticColors.disabled },
  learner: {
    alignSelf: 'flex-end',
    maxWidth: '78%',
    marginTop: spacing.md,
    borderBottomRightRadius: 6,
    backgroundColor: semanticColors.point,
  },
  suggestionPlace: {
    alignSelf: 'flex-end',
    maxWidth: '78%',
    marginTop: spacing.md,
    paddingHorizontal: 0,
    paddingVertical: 0,
  },
  suggestion: {
    minHeight: touchTarget + 4,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: 20,
    borderBottomRightRadius: 6,
    borderWidth: 1.5,
    borderColor: semanticColors.point,
    backgroundColor: semanticColors.white,
  },
  suggestionText: { color: semanticColors.pointDeep },
  speakerTarget: {
    width: touchTarget,
    height: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
  speaker: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: semanticColors.white,
  },
  speakerOn: { backgroundColor: semanticColors.point },
})
