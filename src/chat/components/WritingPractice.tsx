import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { isWithoutPointer } from '@/ui/isWithoutPointer'
import { MovingView } from '@/ui/moving'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing, touchTarget } from '@/ui/tokens'
import { useDoubleTouch } from '@/ui/useDoubleTouch'
import { useFollowingFocus } from '@/ui/useFollowingFocus'
import { useTouchShield } from '@/ui/useTouchShield'
import { useWordExercise } from '../hooks/useWordExercise'
import type { ReplySuggestion } from '../model/runtime'
import { isRight, romanizationOfWords, startWriting } from '../model/wordExercise'
import { card, dark, rise } from './look'
import { RevealCountdown } from './RevealCountdown'
import { SendButton } from './SendButton'
import { WordChip } from './WordChip'

/** The reply is on its way already while the praise stands. */
const PRAISE_MS = 700

const TITLES = {
  open: { key: 'chat.writingSession.label', color: 'lineStrong' },
  revealed: { key: 'chat.writingSession.label', color: 'lineStrong' },
  right: { key: 'chat.writingSession.correct', color: 'greenSuccess' },
  wrong: { key: 'chat.writingSession.incorrect', color: 'point' },
} as const

type Props = {
  reply: ReplySuggestion
  showRoman: boolean
  onSend: (isCorrectWriting: boolean) => void
  onClose: () => void
}

/** Takes the input's place: the words of a reply, to be put in order. */
export function WritingPractice({ reply, showRoman, onSend, onClose }: Props) {
  const { t } = useTranslation('common')
  const [exercise, dispatch] = useWordExercise(() => startWriting(reply.ko, String(Math.random())))
  const { chips, picked, verdict, isPaused, secondsLeft } = exercise
  const romans = showRoman ? romanizationOfWords(reply) : {}
  const panel = useFollowingFocus(reply.id)
  useTouchShield()

  const close = useLatestRef(onClose)
  useEffect(() => {
    if (verdict !== 'right') return
    const timer = setTimeout(() => close.current(), PRAISE_MS)
    return () => clearTimeout(timer)
  }, [verdict, close])

  const isSecondTouch = useDoubleTouch()
  const toggle = (chip: number, event: GestureResponderEvent) => {
    if (isWithoutPointer(event) || !isSecondTouch(chip)) dispatch({ type: 'toggle', chip })
  }

  const send = () => {
    dispatch({ type: 'check' })
    if (!isRight(exercise)) return
    onSend(verdict !== 'revealed')
    if (verdict === 'revealed') onClose()
  }

  return (
    <MovingView style={rise}>
      <View ref={panel} style={styles.panel} testID="chat-writing">
        <View style={styles.row}>
          <View style={styles.grow}>
            <AppText
              variant="caption"
              color={TITLES[verdict].color}
              aria-live="polite"
              testID="chat-writing-title"
            >
              {t(TITLES[verdict].key)}
            </AppText>
            <AppText weight="medium" color="white">
              {reply.translation ?? reply.romanization}
            </AppText>
          </View>
          <IconButton
            icon={CloseIcon}
            size={20}
            color={dark.hint}
            label={t('chat.writingSession.cancel')}
            onPress={onClose}
            style={styles.cancel}
            testID="btn-chat-writing-cancel"
          />
        </View>
        <View style={[styles.chips, styles.sentence, styles[verdict]]}>
          {picked.map((chip) => (
            <WordChip
              key={chip}
              word={chips[chip]!}
              roman={romans[chips[chip]!]}
              onPress={(event) => toggle(chip, event)}
              testID="chat-writing-picked"
            />
          ))}
        </View>
        <View style={styles.chips}>
          {chips.map((word, chip) => (
            <WordChip
              key={chip}
              word={word}
              roman={romans[word]}
              isUsed={picked.includes(chip)}
              onPress={(event) => toggle(chip, event)}
              testID="chat-writing-chip"
            />
          ))}
        </View>
        <View style={styles.row}>
          {verdict === 'wrong' ? (
            <RevealCountdown
              text={t(isPaused ? 'chat.writingSession.revealPaused' : 'chat.writingSession.revealCountdown', {
                n: secondsLeft,
              })}
              isPaused={isPaused}
              onTogglePause={() => dispatch({ type: 'togglePause' })}
            />
          ) : (
            <PressableScale
              disabled={picked.length === 0 || verdict !== 'open'}
              onPress={() => dispatch({ type: 'clear' })}
              style={styles.clear}
              testID="btn-chat-writing-clear"
            >
              <AppText variant="label" color="lineStrong">
                {t('chat.writingSession.clear')}
              </AppText>
            </PressableScale>
          )}
          <SendButton
            disabled={picked.length < chips.length || verdict === 'wrong' || verdict === 'right'}
            onPress={send}
            testID="btn-chat-writing-send"
          />
        </View>
      </View>
    </MovingView>
  )
}

const styles = StyleSheet.create({
  panel: { ...card, gap: spacing.sm, padding: spacing.md, outlineWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  grow: { flex: 1 },
  cancel: { alignSelf: 'flex-start', marginTop: -spacing.xs },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  sentence: { minHeight: touchTarget + 16, padding: 6, borderRadius: radius.lg, borderWidth: 2 },
  open: { borderColor: dark.line, backgroundColor: semanticColors.night },
  revealed: { borderColor: semanticColors.greenSuccess, backgroundColor: semanticColors.night },
  right: { borderColor: semanticColors.greenSuccess, backgroundColor: dark.right },
  wrong: { borderColor: semanticColors.point, backgroundColor: dark.wrong },
  clear: { minHeight: touchTarget, justifyContent: 'center', paddingHorizontal: spacing.xs },
})
