/*
 * Shows a finished attempt as one coloured bar with a sign, the verdict and, if there is one, the
 * score. It only renders the result it is given, and the polite live region lets screen readers
 * announce it without interrupting.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import type { PronunciationResult } from './types'

/** The result of a spoken answer across the whole width of its card. */
export function PronunciationResultStatusBar({ result }: { result: PronunciationResult }) {
  const { t } = useTranslation('lessons')
  // The verdict comes from `isCorrect` alone and isn't derived from the score. A null score leaves
  // the number out, while 0 is still shown; 86.5 would read as 87.
  const { isCorrect, score } = result
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[
        styles.bar,
        { backgroundColor: isCorrect ? semanticColors.greenSuccess : semanticColors.point },
      ]}
      testID="pronunciation-result-status"
    >
      <AppText weight="bold" color="white" style={styles.sign}>
        {isCorrect ? '✓' : '✕'}
      </AppText>
      <AppText weight="bold" color="white" numberOfLines={1} style={styles.word}>
        {t(isCorrect ? 'components.quizResultModal.correct' : 'components.quizResultModal.incorrect')}
      </AppText>
      {score !== null && (
        <AppText variant="label" weight="semibold" color="white" numberOfLines={1} style={styles.score}>
          {t('speech.resultScore', { score: Math.round(score) })}
        </AppText>
      )}
    </View>
  )
}

/**
 * The negative margin makes the bar reach one unit past its parent on both sides. The word takes
 * the free width, which pushes the score to the far end.
 */
const styles = StyleSheet.create({
  bar: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: -1,
    paddingHorizontal: spacing.screen,
    gap: spacing.sm,
  },
  sign: { fontSize: 18 },
  word: { flex: 1, flexShrink: 1 },
  score: { marginLeft: spacing.lg },
})
