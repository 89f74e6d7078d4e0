import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { CloseIcon } from '@/ui/icons'
import { radius, spacing } from '@/ui/tokens'
import { CORRECT_ANSWER_THRESHOLD } from '../types'
import { CheckIcon } from './icons'

const GREEN = '#10B981'
const GREY = '#6B7280'

/** How the attempt went, in a word; an empty line until there is one. */
export function AssessmentResultBanner({
  pronScore,
  error,
  mode = 'dark',
}: {
  pronScore: number | null
  error: string | null
  mode?: 'dark' | 'light'
}) {
  const { t } = useTranslation('lessons')
  if (pronScore === null && error === null) return <View style={styles.row} />
  const isCorrect = error === null && (pronScore ?? 0) >= CORRECT_ANSWER_THRESHOLD
  const Icon = isCorrect ? CheckIcon : CloseIcon
  const color = isCorrect ? GREEN : mode === 'dark' ? '#D1D5DB' : '#4B5563'
  return (
    <View accessibilityLiveRegion="polite" style={styles.row} testID="pronunciation-result-banner">
      <View style={[styles.circle, { backgroundColor: isCorrect ? GREEN : GREY }]}>
        <Icon size={18} color="#FFFFFF" strokeWidth={3} />
      </View>
      <AppText weight="bold" style={{ color }}>
        {t(isCorrect ? 'speech.correct' : 'speech.tryItAgain')}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
  },
  circle: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
  },
})
