import { useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { HangulKeyboard } from '@/hangul/HangulKeyboard'
import { getKeyLabel, getKeyPronunciation, isHangulKeyLit, isShiftedStepExpected } from '@/hangul/hangulKeys'
import { buildHangulTypingInputSequence } from '@/hangul/hangulTypingEngine'
import type { HangulTypingState } from '@/hangul/types'
import { useHangulTypingExercise } from '@/hangul/useHangulTypingExercise'
import { useHardwareKeys } from '@/hangul/useHardwareKeys'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import type { DialogueReply, ReplyMode } from '../../model/dialogueChat'
import { addPunctuation } from '../../model/replyTyping'
import { REPLY_MODES } from './ChatHeader'
import { SendIcon } from './icons'

type ReplyComposerProps = {
  reply: DialogueReply
  stage: 'ready' | 'choosing' | 'writing' | 'sending' | 'speaking'
  showRomanization: boolean
  onReply: () => void
  onChooseMode: (mode: ReplyMode) => void
  onSend: () => void
  onCantSpeak: () => void
}

/** Where the learner replies: a message field and, once they write, the keyboard. */
export function ReplyComposer(props: ReplyComposerProps) {
  const { reply, stage, onReply, onChooseMode, onCantSpeak } = props
  const { bottom } = useSafeAreaInsets()
  const { t } = useTranslation('lessons')
  if (reply.typed !== null && (stage === 'writing' || stage === 'sending'))
    return <WritingReply {...props} typed={reply.typed} />
  return (
    <View style={[styles.dock, { paddingBottom: bottom + spacing.sm }]}>
      {stage === 'choosing' && (
        <View style={styles.picker} testID="dialogue-mode-picker">
          {REPLY_MODES.map(({ mode, icon: Icon }) => (
            <PressableScale
              key={mode}
              accessibilityLabel={t(`dialogue.${mode}`)}
              onPress={() => onChooseMode(mode)}
              style={styles.way}
              testID={`btn-dialogue-pick-${mode}`}
            >
              <Icon size={20} strokeWidth={2.2} color={semanticColors.pointDeep} />
              <AppText weight="semibold">{t(`dialogue.${mode}`)}</AppText>
            </PressableScale>
          ))}
        </View>
      )}
      {reply.typed === null && (
        <PressableScale onPress={onCantSpeak} style={styles.skip} testID="btn-dialogue-skip">
          <AppText variant="label" color="inkSoft">
            {t('renderers.conversationPractice.cantSpeakNow')}
          </AppText>
        </PressableScale>
      )}
      <MessageBar onPress={onReply} />
    </View>
  )
}

function MessageBar({
  text,
  onPress,
  onSend,
}: {
  text?: string
  /** Nothing is being written yet: a touch starts the reply. */
  onPress?: () => void
  /** Without it there is nothing to send yet. */
  onSend?: () => void
}) {
  const { t } = useTranslation('lessons')
  return (
    <View style={styles.bar}>
      {onPress ? (
        <PressableScale
          accessibilityLabel={t('dialogue.message')}
          onPress={onPress}
          pressedScale={0.99}
          style={styles.field}
          testID="btn-dialogue-message"
        >
          <AppText color="inkFaint">{t('dialogue.message')}</AppText>
        </PressableScale>
      ) : (
        <View style={styles.field}>
          <AppText color={text ? 'ink' : 'inkFaint'} numberOfLines={1} testID="dialogue-typed-text">
            {text || t('dialogue.message')}
          </AppText>
        </View>
      )}
      <PressableScale
        accessibilityLabel={t('dialogue.send')}
        disabled={!onSend}
        onPress={onSend}
        style={styles.send}
        testID="btn-dialogue-send"
      >
        <SendIcon size={20} strokeWidth={2.4} color={semanticColors.white} />
      </PressableScale>
    </View>
  )
}

function WritingReply({
  reply,
  typed,
  stage,
  showRomanization,
  onSend,
}: ReplyComposerProps & { typed: string }) {
  const { t } = useTranslation('lessons')
  const { bottom } = useSafeAreaInsets()
  const [isHintOn, setHintOn] = useState(false)
  const sequence = useMemo(() => buildHangulTypingInputSequence(typed), [typed])
  const isWriting = stage === 'writing'
  const { keyboard, press } = useHangulTypingExercise({ sequence, isLocked: !isWriting })
  useHardwareKeys(press, isWriting)
  const { typing } = keyboard
  return (
    <View style={styles.dock}>
      <MessageBar
        text={addPunctuation(reply.text, typing.displayText, typing.isComplete)}
        onSend={isWriting && typing.isComplete ? onSend : undefined}
      />
      <View style={[styles.panel, { paddingBottom: bottom + 6 }]} testID="dialogue-writing-panel">
        <View style={styles.head}>
          <View style={styles.target}>
            <AppText weight="bold" numberOfLines={1}>
              {reply.text}
            </AppText>
            {showRomanization && !!reply.romanization && (
              <AppText variant="caption" color="inkSoft" numberOfLines={1}>
                {reply.romanization}
              </AppText>
            )}
            {!!reply.meaning && (
              <AppText variant="caption" color="inkSoft" numberOfLines={1}>
                {reply.meaning}
              </AppText>
            )}
          </View>
          {isHintOn && <NextKey typing={typing} />}
          <PressableScale
            aria-pressed={isHintOn}
            onPress={() => setHintOn(!isHintOn)}
            style={styles.hintTarget}
            testID="btn-dialogue-hint"
          >
            <View style={[styles.hint, isHintOn && styles.hintOn]}>
              <AppText variant="label" color={isHintOn ? 'white' : 'inkSoft'}>
                {t('dialogue.hint')}
              </AppText>
            </View>
          </PressableScale>
        </View>
        <HangulKeyboard
          isShiftActive={keyboard.isShiftActive}
          isKeyLit={(key) => isHintOn && isHangulKeyLit(keyboard, key)}
          onPress={press}
        />
      </View>
    </View>
  )
}

/** The key to press, and the wrong one after a slip. */
function NextKey({ typing }: { typing: HangulTypingState }) {
  const { t } = useTranslation('lessons')
  const { nextKey, errorKey } = typing
  const isShifted = nextKey !== null && isShiftedStepExpected(nextKey, typing.sequence[typing.cursorIndex])
  const label = nextKey && getKeyLabel(t, nextKey, isShifted)
  const name = label && getKeyPronunciation(label)
  return (
    <View style={styles.preview} testID="dialogue-next-key">
      {errorKey !== null && (
        <AppText variant="heading" style={styles.wrongKey} testID="dialogue-wrong-key">
          {getKeyLabel(t, errorKey)}
        </AppText>
      )}
      {label !== null && (
        <View style={styles.nextKey}>
          <AppText variant="heading" weight="bold" style={styles.nextKeyFace}>
            {label}
          </AppText>
          {!!name && (
            <AppText variant="caption" color="inkSoft">
              {name}
            </AppText>
          )}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  dock: { paddingTop: spacing.sm, backgroundColor: semanticColors.white },
  picker: { flexDirection: 'row', gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
  way: {
    flex: 1,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderRadius: radius.lg,
    backgroundColor: semanticColors.pointSoft,
  },
  skip: {
    alignSelf: 'center',
    minHeight: touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
  },
  bar: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.lg },
  field: {
    flex: 1,
    height: 46,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: radius.full,
    borderWidth: 1,
    borderColor: semanticColors.line,
    backgroundColor: semanticColors.surface,
  },
  send: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: semanticColors.point,
  },
  panel: { marginTop: spacing.sm, paddingTop: spacing.xs, paddingHorizontal: 6, backgroundColor: '#F3F0EF' },
  head: {
    height: 74,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
  },
  target: { flex: 1 },
  preview: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  nextKey: { alignItems: 'center' },
  nextKeyFace: { color: semanticColors.pointDeep },
  wrongKey: { color: '#DC2626', textDecorationLine: 'line-through' },
  hintTarget: { height: touchTarget, justifyContent: 'center' },
  hint: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderRadius: radius.full,
    backgroundColor: semanticColors.white,
  },
  hintOn: { backgroundColor: semanticColors.point },
})
