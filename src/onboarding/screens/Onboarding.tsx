import { useLocalSearchParams } from 'expo-router'
import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { readNumberParam } from '@/navigation/routeParamReaders'
import { buildRootStackTargetHref } from '@/navigation/routerHrefs'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { LoadingOverlay } from '@/ui/LoadingOverlay'
import { StyledSafeAreaView } from '@/ui/StyledSafeAreaView'
import { semanticColors } from '@/ui/semanticColors'
import { useFollowingFocus } from '@/ui/useFollowingFocus'
import { useTouchShield } from '@/ui/useTouchShield'
import { OnboardingStepChrome } from '../components/OnboardingStepChrome'
import { PreCourseOnboardingStepContent } from '../components/PreCourseOnboardingStepContent'
import { type OnboardingNavigation, useOnboardingFlow } from '../hooks/useOnboardingFlow'
import { getProgressPercent, isTutorSpeech } from '../model/steps'

/** From the landing to the first lesson. */
export function Onboarding() {
  const { t } = useTranslation('auth')
  const router = useScreenRouter()
  const startStep = readNumberParam(useLocalSearchParams().startStep) || undefined
  const navigation = useMemo<OnboardingNavigation>(
    () => ({
      goBack: () => (router.canGoBack() ? router.back() : router.replace('/login')),
      openContent: (target) => router.push(buildRootStackTargetHref('Auth', target)),
      forgetStartStep: () => router.setParams({ startStep: undefined }),
    }),
    [router],
  )
  const { flow, isLaunching, onNextStep, onSaveDisplayName, onBack } = useOnboardingFlow(
    startStep,
    navigation,
  )
  useTouchShield(flow?.step)
  const stepView = useFollowingFocus(flow?.step)

  return (
    <StyledSafeAreaView edges={['top']} style={styles.page} testID="screen-onboarding">
      {flow ? (
        <>
          {!isTutorSpeech(flow.step) && (
            <OnboardingStepChrome
              currentStep={flow.step}
              progressPercent={getProgressPercent(flow.step)}
              onBack={onBack}
            />
          )}
          <View key={flow.step} ref={stepView} collapsable={false} style={styles.step}>
            <PreCourseOnboardingStepContent
              currentStep={flow.step}
              displayName={flow.displayName}
              formData={flow.formData}
              onNextStep={onNextStep}
              onSaveDisplayName={onSaveDisplayName}
            />
          </View>
        </>
      ) : (
        <LoadingOverlay />
      )}
      {isLaunching && (
        <View style={styles.launching}>
          <LoadingOverlay label={t('onboarding.settingUpProfile')} />
        </View>
      )}
    </StyledSafeAreaView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: semanticColors.white },
  step: { flex: 1 },
  launching: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255, 255, 255, 0.9)' },
})
