import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getTranslated } from '@/core/contentTranslation'
import type { HangulTypingItem } from '@/core/records/lesson'
import { AppText } from '@/ui/AppText'
import { FreeRoom } from '@/ui/FreeRoom'
import { Instruction } from '@/ui/Instruction'
import { semanticColors } from '@/ui/semanticColors'
import { fonts, radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { FitText } from './components/FitText'
import { HangulKeyboard } from './HangulKeyboard'
import { getKeyLabel, getKeyPronunciation, isHangulKeyLit, isShiftedStepExpected } from './hangulKeys'
import { buildHangulTypingRomanizationParts } from './hangulTypingEngine'
import { getResetKey, getTypedRomanization, shouldUseCompactTargetText } from './model/hangulTypingCard'
import type { HangulTypingState } from './types'
import { useHangulTypingExercise } from './useHangulTypingExercise'
import { useHardwareKeys } from './useHardwareKeys'

export type HangulTypingRendererProps = {
  item: HangulTypingItem
  /** Receives "completed" once, with the last key. */
  onAnswerSelect?: (answer: string) => void
  /** Called right after the answer was reported. */
  onSubmit?: () => void
  /** The card's result is on screen: the keyboard is gone and presses do nothing. */
  showResult: boolean
}

/** The exercise of a "Hangul_typing" card: the learner types a Korean text key by key. */
export function HangulTypingRenderer(props: HangulTypingRendererProps) {
  return <HangulTypingRendererBody key={getResetKey(props.item)} {...props} />
}

function HangulTypingRendererBody({ item, onAnswerSelect, onSubmit, showResult }: HangulTypingRendererProps) {
  const { t } = useTranslation('lessons')
  const { bottom } = useSafeAreaInsets()
  const { keyboard, press } = useHangulTypingExercise({
    sequence: item.inputSequence,
    isLocked: showResult,
    onComplete: () => {
      onAnswerSelect?.('completed')
      onSubmit?.()
    },
  })
  const { typing } = keyboard
  const isDone = typing.isComplete || showResult
  useHardwareKeys(press, !isDone)

  const parts = useMemo(
    () => item.romanizationParts ?? buildHangulTypingRomanizationParts(item.targetText, item.romanization),
    [item.romanizationParts, item.romanization, item.targetText],
  )
  const targetRomanization = parts?.length ? parts.join(' ') : item.romanization
  const typedRomanization = getTypedRomanization(
    item.targetText,
    typing.displayText,
    parts,
    item.romanization,
  )
  const meaning = getTranslated(item.meaning, item.meaning_i18n)
  const { isLow } = useAppWindow()
  const isCompact = shouldUseCompactTargetText(item.targetText)

  return (
    <View style={styles.exercise}>
      <View style={styles.card}>
        <Instruction>
          {t('components.hangulTyping.instruction', { defaultValue: 'Type the Korean phrase' })}
        </Instruction>
        <View style={[styles.target, isLow && styles.lowTarget]} testID="hangul-typing-target-frame">
          <FitText
            minScale={isCompact ? 0.72 : 1}
            numberOfLines={2}
            style={[styles.targetText, (isCompact || isLow) && styles.compactTargetText]}
          >
            {item.targetText}
          </FitText>
          {!!targetRomanization && (
            <FitText
              minScale={0.7}
              testID="hangul-typing-target-romanization"
              style={[styles.romanization, styles.targetRomanization]}
            >
              {targetRomanization}
            </FitText>
          )}
          {!!meaning && (
            <AppText numberOfLines={2} weight="medium" center>
              {meaning}
            </AppText>
          )}
        </View>
        <View style={[styles.answer, isLow && styles.lowAnswer, isDone && styles.doneAnswer]}>
          <FitText
            minScale={0.5}
            style={[styles.answerText, isDone && styles.doneText]}
            testID="hangul-typing-display"
          >
            {typing.displayText}
          </FitText>
        </View>
        <View style={[styles.typedRomanization, isLow && styles.lowTypedRomanization]}>
          {!!typedRomanization && (
            <FitText
              minScale={0.7}
              testID="hangul-typing-display-romanization"
              style={[styles.romanization, styles.typedRomanizationText, isDone && styles.doneText]}
            >
              {typedRomanization}
            </FitText>
          )}
        </View>
      </View>
      {isDone ? (
        <FreeRoom style={styles.dismissedKeyboard} testID="hangul-typing-keyboard-dismissed" />
      ) : (
        <View
          style={[styles.sheet, { paddingBottom: bottom + (isLow ? 8 : 20) }]}
          testID="hangul-typing-keyboard-sheet"
        >
          <KeyFeedback typing={typing} isLow={isLow} />
          <HangulKeyboard
            isShiftActive={keyboard.isShiftActive}
            isKeyLit={(key) => isHangulKeyLit(keyboard, key)}
            onPress={press}
          />
        </View>
      )}
    </View>
  )
}

/** Names the next key, and the wrong one after a slip. Its height never changes. */
function KeyFeedback({ typing, isLow }: { typing: HangulTypingState; isLow: boolean }) {
  const { t } = useTranslation('lessons')
  const { nextKey, errorKey } = typing
  const isShifted = nextKey !== null && isShiftedStepExpected(nextKey, typing.sequence[typing.cursorIndex])
  const label = nextKey && getKeyLabel(t, nextKey, isShifted)
  const pronunciation = label && getKeyPronunciation(label)
  return (
    <View style={[styles.feedback, isLow && styles.lowFeedback]} testID="hangul-typing-feedback-frame">
      <View style={[styles.nextKey, isLow && styles.lowNextKey]} testID="hangul-typing-next-key-preview-slot">
        {label !== null && <AppText style={styles.nextKeyLabel}>{label}</AppText>}
        {!!pronunciation && (
          <AppText variant="caption" color="inkSoft" testID="hangul-typing-next-key-pronunciation">
            {pronunciation}
          </AppText>
        )}
      </View>
      <View style={styles.errorKey} testID="hangul-typing-error-key-slot" aria-live="polite">
        {errorKey !== null && (
          <AppText weight="semibold" style={styles.errorKeyLabel} testID="hangul-typing-error-key">
            {getKeyLabel(t, errorKey)}
          </AppText>
        )}
      </View>
    </View>
  )
}

const done = { text: '#27C493', ground: '#ECFDF5', line: '#B7EBD2' }

const styles = StyleSheet.create({
  exercise: { flexGrow: 1, width: '100%', justifyContent: 'space-between' },
  card: { alignItems: 'center', paddingHorizontal: 20 },
  target: { width: '100%', alignItems: 'center', paddingVertical: 12 },
  lowTarget: { paddingTop: 0, paddingBottom: 6 },
  targetText: {
    width: '100%',
    textAlign: 'center',
    fontFamily: fonts.bold,
    fontSize: 48,
    lineHeight: 72,
    color: semanticColors.ink,
  },
  compactTargetText: { fontSize: 40, lineHeight: 50 },
  romanization: { fontFamily: fonts.regular, fontSize: 16, lineHeight: 25, textAlign: 'center' },
  targetRomanization: { width: '100%', color: semanticColors.inkSoft },
  answer: {
    width: '100%',
    maxWidth: 340,
    height: 84,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 20,
    borderWidth: 1.5,
    borderColor: semanticColors.line,
    backgroundColor: '#F5F5F5',
  },
  lowAnswer: { height: 56 },
  doneAnswer: { backgroundColor: done.ground, borderColor: done.line },
  answerText: {
    width: '100%',
    textAlign: 'center',
    fontFamily: fonts.semibold,
    fontSize: 38,
    lineHeight: 56,
    color: '#000000',
  },
  doneText: { color: done.text },
  typedRomanization: { height: 32, justifyContent: 'center' },
  lowTypedRomanization: { height: 24 },
  typedRomanizationText: { color: '#6B7280' },
  sheet: {
    width: '100%',
    paddingTop: 8,
    paddingHorizontal: 6,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: semanticColors.surface,
  },
  dismissedKeyboard: { flexGrow: 1, minHeight: 220 },
  feedback: { height: 76, alignItems: 'center' },
  lowFeedback: { height: 40, flexDirection: 'row', justifyContent: 'center', gap: spacing.md },
  nextKey: { height: 54, alignItems: 'center', justifyContent: 'center' },
  lowNextKey: { height: 40, flexDirection: 'row', gap: spacing.sm },
  nextKeyLabel: {
    fontFamily: fonts.bold,
    fontSize: 32,
    lineHeight: 36,
    color: semanticColors.point,
  },
  errorKey: { height: 20, justifyContent: 'center' },
  errorKeyLabel: { fontSize: 15, lineHeight: 20, color: '#EF4444' },
})
