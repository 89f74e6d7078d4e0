import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useFeedbackSound } from '@/core/audio/useFeedbackSound'
import { useLatestRef } from '@/core/useLatestRef'
import { announce } from '@/platform/screenReader'
import { AppText } from '@/ui/AppText'
import { MovingView } from '@/ui/moving'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { springy, unlessStill } from './cardMotion'
import { CheckIcon, CrossIcon } from './icons'

type ResultOverlayProps = {
  isCorrect: boolean
  /** It has been shown long enough. */
  onComplete: () => void
  autoAdvanceDelay?: number
}

const grow = unlessStill({
  animationName: { from: { transform: [{ scale: 0.5 }] }, to: { transform: [{ scale: 1 }] } },
  animationDuration: '320ms',
  animationTimingFunction: springy,
})

/**
 * Right or wrong, with its sound, in the place of the card's instruction: the sentence and what was heard stay in
 * view. Mount it for every showing.
 */
export function ResultOverlay({ isCorrect, onComplete, autoAdvanceDelay = 1500 }: ResultOverlayProps) {
  const { t } = useTranslation('lessons')
  const { playFeedback } = useFeedbackSound()
  const latest = useLatestRef({ playFeedback, onComplete })
  useEffect(() => {
    void latest.current.playFeedback(isCorrect)
    const timer = setTimeout(() => latest.current.onComplete(), autoAdvanceDelay)
    return () => clearTimeout(timer)
  }, [isCorrect, autoAdvanceDelay, latest])
  const verdict = t(isCorrect ? 'components.quizResultModal.correct' : 'components.quizResultModal.incorrect')
  useEffect(() => announce(verdict), [verdict])
  const Icon = isCorrect ? CheckIcon : CrossIcon
  const color = isCorrect ? 'greenDeep' : 'pointDeep'
  return (
    <MovingView
      style={[styles.pill, isCorrect && styles.correct, grow]}
      testID="pronunciation-result-overlay"
    >
      <Icon size={20} strokeWidth={3} color={semanticColors[color]} />
      <AppText variant="heading" weight="bold" color={color}>
        {verdict}
      </AppText>
    </MovingView>
  )
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.xs,
    borderRadius: radius.full,
    backgroundColor: semanticColors.pointSoft,
  },
  correct: { backgroundColor: semanticColors.greenSoft },
})
