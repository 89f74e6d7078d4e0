import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import type { OnboardingFormData, OnNextStep } from '@/learner/onboardingTypes'
import { CourseIntroductionStep } from './CourseIntroductionStep'
import { KoreanCharacterStep } from './KoreanCharacterStep'
import { NameStep } from './NameStep'
import {
  AcquisitionChannelStep,
  AgeGroupStep,
  DailyStudyMinutesStep,
  KoreanLevelStep,
  MotivationStep,
  StudyContextStep,
} from './questionSteps'
import { TutorSpeechStep } from './TutorSpeechStep'

interface PreCourseOnboardingStepContentProps {
  currentStep: number
  displayName: string
  formData: OnboardingFormData
  onNextStep: OnNextStep
  onSaveDisplayName: (name: string) => Promise<void>
}

export function PreCourseOnboardingStepContent({
  currentStep,
  displayName,
  formData,
  onNextStep,
  onSaveDisplayName,
}: PreCourseOnboardingStepContentProps) {
  const messages = useTutorMessages(currentStep, displayName)
  switch (currentStep) {
    case 2:
    case 4:
    case 7:
      return <TutorSpeechStep messages={messages} onNext={onNextStep} />
    case 3:
      return <NameStep initialValue={displayName} onNext={onSaveDisplayName} />
    case 5:
      return <MotivationStep onNext={onNextStep} />
    case 6:
      return <KoreanLevelStep onNext={onNextStep} />
    case 8:
      return <AgeGroupStep onNext={onNextStep} />
    case 9:
      return <AcquisitionChannelStep onNext={onNextStep} />
    case 10:
      return <StudyContextStep onNext={onNextStep} />
    case 11:
      return <DailyStudyMinutesStep onNext={onNextStep} />
    case 12:
      return <KoreanCharacterStep onNext={onNextStep} />
    case 13:
      return <CourseIntroductionStep formData={formData} onNext={onNextStep} />
    default:
      return null
  }
}

function useTutorMessages(step: number, displayName: string): string[] {
  const { t } = useTranslation('auth')
  return useMemo(() => {
    if (step === 2) return [t('tutorSpeech.intro'), t('tutorSpeech.askName')]
    if (step === 7) return [t('tutorSpeech.personalize')]
    const name = displayName || t('tutorSpeech.defaultName')
    return [t('tutorSpeech.rememberName', { name }), t('tutorSpeech.personalizeIntro')]
  }, [step, displayName, t])
}
