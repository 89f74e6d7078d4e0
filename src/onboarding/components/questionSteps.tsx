import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useAuthTracking } from '@/core/useAuthTracking'
import { useOneAtATime } from '@/core/useOneAtATime'
import type { OnNextStep } from '@/learner/onboardingTypes'
import { spacing } from '@/ui/tokens'
import {
  acquisitionChannelQuestion,
  ageGroupQuestion,
  dailyStudyMinutesQuestion,
  koreanLevelQuestion,
  motivationQuestion,
  type Question,
  studyContextQuestion,
} from '../model/questions'
import { Appear } from './Appear'
import { OptionCard } from './OptionCard'
import { StepTitle } from './StepTitle'

type StepProps = { onNext: OnNextStep }

/** A question with one answer. It waits for what the answer sets off, and takes another when that fails. */
function QuestionStep({ question, onNext }: StepProps & { question: Question }) {
  const { t } = useTranslation('auth')
  const { bottom } = useSafeAreaInsets()
  const { trackOnboardingStepSelection, trackOnboardingStepNext } = useAuthTracking()

  const [choose, isBusy, [chosen]] = useOneAtATime(async (value: string) => {
    const { stepNumber, stepName } = question.step
    trackOnboardingStepSelection(stepNumber, stepName, question.selectionType, value)
    trackOnboardingStepNext(stepNumber, stepName, { [question.answerProperty]: value })
    await onNext({ [question.field]: value })
  })

  return (
    <ScrollView
      testID={question.testID}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom: Math.max(bottom, spacing.lg) }]}
    >
      <StepTitle title={t(question.titleKey)} subtitle={question.subtitleKey && t(question.subtitleKey)} />
      {question.options.map(({ value, labelKey, hintKey, mark }, index) => (
        <Appear key={value} place={index + 1}>
          <OptionCard
            label={t(labelKey)}
            hint={hintKey && t(hintKey)}
            mark={mark}
            isChosen={chosen === value}
            isDisabled={isBusy}
            onPress={() => choose(value)}
            testID={question.optionTestID + value}
          />
        </Appear>
      ))}
    </ScrollView>
  )
}

const stepFor = (question: Question) => (props: StepProps) => <QuestionStep {...props} question={question} />

export const MotivationStep = stepFor(motivationQuestion)
export const KoreanLevelStep = stepFor(koreanLevelQuestion)
export const AgeGroupStep = stepFor(ageGroupQuestion)
export const AcquisitionChannelStep = stepFor(acquisitionChannelQuestion)
export const StudyContextStep = stepFor(studyContextQuestion)
export const DailyStudyMinutesStep = stepFor(dailyStudyMinutesQuestion)

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 10, paddingTop: spacing.sm, paddingHorizontal: spacing.screen },
})
