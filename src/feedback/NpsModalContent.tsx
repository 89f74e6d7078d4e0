import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { semanticColors } from '@/ui/semanticColors'
import { radius, shadow, spacing, touchTarget } from '@/ui/tokens'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { useTouchShield } from '@/ui/useTouchShield'
import { SurveyChoice, type SurveyChoiceProps } from './components/SurveyChoice'
import { SurveyField } from './components/SurveyField'
import { SurveyHeading } from './components/SurveyHeading'
import { SurveyScroll } from './components/SurveyScroll'
import { needsFeedback, npsContextKey } from './model/nps'
import type { LessonLength, NpsAnswer, NpsSurveyContext } from './types'

const SCORE_ROWS = [
  [0, 1, 2, 3, 4, 5],
  [6, 7, 8, 9, 10],
]
const LENGTHS: [LessonLength, string][] = [
  ['too_short', 'nps.tooShort'],
  ['just_right', 'nps.justRight'],
  ['too_long', 'nps.tooLong'],
]

export interface NpsModalContentProps {
  context: NpsSurveyContext
  onSubmit: (answer: NpsAnswer) => void
  /** With the score chosen so far, if any. */
  onClose: (score?: number) => void
}

/** A score for what was just finished, and a word on its length. Another item begins it anew. */
export function NpsModalContent({ context, ...answers }: NpsModalContentProps) {
  return <Survey key={npsContextKey(context)} {...answers} />
}

function Survey({ onSubmit, onClose }: Omit<NpsModalContentProps, 'context'>) {
  const { t } = useTranslation('feedback')
  const insets = useSafeAreaInsets()
  const keyboard = useKeyboardOffset()
  const [score, setScore] = useState<number>()
  const [length, setLength] = useState<LessonLength>()
  const [asksWhy, setAsksWhy] = useState(false)
  const [text, setText] = useState('')
  const [isSubmitting, setSubmitting] = useState(false)
  useTouchShield(asksWhy)

  const submit = () => {
    if (score === undefined || !length) return
    if (!asksWhy && needsFeedback(score, length)) return setAsksWhy(true)
    setSubmitting(true)
    onSubmit({ score, length, text: text.trim() || undefined })
  }

  return (
    <View
      style={[
        styles.screen,
        { paddingTop: insets.top + spacing.sm, paddingBottom: (keyboard || insets.bottom) + spacing.sm },
      ]}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('common:common.close')}
        onPress={() => onClose(score)}
        style={styles.backdrop}
        testID="btn-nps-backdrop"
      />
      {asksWhy ? (
        <View key="why" style={styles.card}>
          <SurveyScroll isTyping={keyboard > 0}>
            <SurveyHeading title={t('nps.whatShouldChange')} subtitle={t('nps.reviewFeedback')} center />
            <SurveyField
              accessibilityLabel={t('nps.whatShouldChange')}
              onChangeText={setText}
              placeholder={t('nps.feedbackPlaceholder')}
              testID="input-nps-feedback"
              value={text}
            />
          </SurveyScroll>
          <Button
            title={t(isSubmitting ? 'nps.sending' : 'nps.sendFeedback')}
            disabled={isSubmitting}
            onPress={submit}
            style={styles.submit}
            testID="btn-nps-feedback-submit"
          />
        </View>
      ) : (
        <View key="rating" style={styles.card}>
          <SurveyScroll>
            <SurveyHeading title={t('nps.howSatisfied')} center />
            <View
              accessibilityRole="radiogroup"
              accessibilityLabel={t('nps.howSatisfied')}
              style={styles.scores}
            >
              {SCORE_ROWS.map((row) => (
                <View key={row[0]} style={styles.row}>
                  {row.map((value) => (
                    <Pill
                      key={value}
                      label={String(value)}
                      selected={value === score}
                      onPress={() => setScore(value)}
                      style={styles.score}
                      testID={`btn-nps-score-${value}`}
                    />
                  ))}
                </View>
              ))}
            </View>
            <AppText weight="semibold" center style={styles.question}>
              {t('nps.howWasLength')}
            </AppText>
            <View
              accessibilityRole="radiogroup"
              accessibilityLabel={t('nps.howWasLength')}
              style={styles.row}
            >
              {LENGTHS.map(([value, key]) => (
                <Pill
                  key={value}
                  label={t(key)}
                  selected={value === length}
                  onPress={() => setLength(value)}
                  style={styles.length}
                  testID={`btn-nps-length-${value}`}
                />
              ))}
            </View>
          </SurveyScroll>
          <Button
            title={t(isSubmitting ? 'nps.submitting' : 'nps.submit')}
            disabled={isSubmitting || score === undefined || !length}
            onPress={submit}
            style={styles.submit}
            testID="btn-nps-submit"
          />
        </View>
      )}
    </View>
  )
}

function Pill({ label, style, ...choice }: SurveyChoiceProps & { label: string }) {
  return (
    <SurveyChoice fills {...choice} style={[styles.pill, style]}>
      <AppText variant="label" weight="semibold" color={choice.selected ? 'white' : 'ink'} center>
        {label}
      </AppText>
    </SurveyChoice>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: spacing.md },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  card: {
    width: '100%',
    maxWidth: 380,
    flexShrink: 1,
    paddingVertical: spacing.screen,
    borderRadius: radius.sheet,
    backgroundColor: semanticColors.white,
    ...shadow.raised,
  },
  scores: { gap: 6 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  pill: { minHeight: touchTarget, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md },
  score: { width: touchTarget },
  length: { flex: 1, padding: spacing.xs },
  question: { marginTop: spacing.sm },
  submit: { marginHorizontal: spacing.screen, marginTop: spacing.sm },
})
