import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { semanticColors } from '@/ui/semanticColors'
import { spacing } from '@/ui/tokens'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { useTouchShield } from '@/ui/useTouchShield'
import { SurveyBack } from './components/SurveyBack'
import { SurveyChoice } from './components/SurveyChoice'
import { SurveyField } from './components/SurveyField'
import { SurveyHeading } from './components/SurveyHeading'
import { SurveyScroll } from './components/SurveyScroll'
import type { Disappointment, PmfSurveyResult } from './types'

const FEELINGS: [Disappointment, string][] = [
  ['very_disappointed', '😭'],
  ['somewhat_disappointed', '😐'],
  ['not_disappointed', '🤷'],
]

export interface PmfSurveyModalContentProps {
  /** With what was answered up to the step on screen, if anything. */
  onClose: (answers?: PmfSurveyResult) => void
  onSubmit: (answers: PmfSurveyResult) => void
  onStepComplete?: (step: number, answers: PmfSurveyResult) => void
}

/** Three questions: would the app be missed, what brings the learner back, what frustrates them. */
export function PmfSurveyModalContent({ onClose, onSubmit, onStepComplete }: PmfSurveyModalContentProps) {
  const { t } = useTranslation('feedback')
  const isTyping = useKeyboardOffset() > 0
  const [step, setStep] = useState(1)
  const [disappointment, setDisappointment] = useState<Disappointment>()
  const [reason, setReason] = useState('')
  const [improvement, setImprovement] = useState('')
  const [isSubmitting, setSubmitting] = useState(false)
  useTouchShield(step)

  const answers: PmfSurveyResult | undefined = disappointment && {
    disappointment,
    reasonText: (step >= 2 && reason.trim()) || undefined,
    improvementText: (step === 3 && improvement.trim()) || undefined,
  }
  const isLast = step === 3
  const text = isLast ? improvement : reason
  const title = t(`pmfSurvey.q${step}Title`)
  const goOn = () => {
    if (!answers) return
    if (isLast) {
      setSubmitting(true)
      onSubmit(answers)
    } else {
      onStepComplete?.(step, answers)
      setStep(step + 1)
    }
  }

  return (
    <View style={styles.sheet}>
      <View style={styles.head}>
        {step > 1 && (
          <SurveyBack
            label={t('pmfSurvey.back')}
            onPress={() => setStep(step - 1)}
            testID="btn-pmf-survey-back"
          />
        )}
        <IconButton
          icon={CloseIcon}
          label={t('pmfSurvey.close')}
          size={20}
          ground={semanticColors.surface}
          onPress={() => onClose(answers)}
          style={styles.close}
          testID="btn-pmf-survey-close"
        />
      </View>
      <SurveyScroll key={step} isTyping={isTyping}>
        <SurveyHeading title={title} />
        {step === 1 ? (
          <View accessibilityRole="radiogroup" accessibilityLabel={title} style={styles.feelings}>
            {FEELINGS.map(([feeling, emoji]) => (
              <SurveyChoice
                key={feeling}
                fills
                selected={feeling === disappointment}
                onPress={() => setDisappointment(feeling)}
                style={styles.feeling}
                testID={`btn-pmf-survey-disappointment-${feeling}`}
              >
                <AppText variant="title" aria-hidden>
                  {emoji}
                </AppText>
                <AppText
                  weight="semibold"
                  color={feeling === disappointment ? 'white' : 'ink'}
                  style={styles.feelingName}
                >
                  {t(`pmfSurvey.q1_${feeling}`)}
                </AppText>
              </SurveyChoice>
            ))}
          </View>
        ) : (
          <SurveyField
            accessibilityLabel={title}
            onChangeText={isLast ? setImprovement : setReason}
            placeholder={t(`pmfSurvey.q${step}Placeholder`)}
            testID="input-pmf-survey"
            value={text}
          />
        )}
      </SurveyScroll>
      <Button
        title={t(isSubmitting ? 'pmfSurvey.submitting' : isLast ? 'pmfSurvey.submit' : 'pmfSurvey.next')}
        disabled={isSubmitting || (step === 1 ? !disappointment : text.trim() === '')}
        onPress={goOn}
        style={[styles.next, isTyping && styles.nextAboveKeyboard]}
        testID={isLast ? 'btn-pmf-survey-submit' : 'btn-pmf-survey-next'}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  head: { paddingHorizontal: spacing.screen, paddingBottom: spacing.xs, flexDirection: 'row' },
  close: { marginLeft: 'auto' },
  feelings: { gap: spacing.md },
  feeling: {
    minHeight: 60,
    paddingHorizontal: spacing.lg,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
  },
  feelingName: { flexShrink: 1 },
  next: { marginTop: 'auto', marginHorizontal: spacing.screen, marginBottom: spacing.screen },
  nextAboveKeyboard: { marginBottom: spacing.sm },
})
