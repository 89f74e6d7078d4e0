import { useMemo } from 'react'
import { AuthEvents, OnboardingEvents } from '@/core/analyticsEvents'
import { usePostHogCapture } from '@/core/usePostHogCapture'

type Extras = Record<string, unknown>

type OnboardingExperimentExposure = {
  experiment_flag_key: string | null
  experiment_variant: unknown
  decision_step: unknown
  decision_step_name: unknown
  destination_content_type: unknown
  is_debug_forced: unknown
  feature_flag_value: unknown
}

const now = () => new Date().toISOString()
const LOGIN = { $screen_name: 'Login' }
const SIGNUP_GATE = { $screen_name: 'SignupGate' }
const onboardingStep = (name: string) => ({ $screen_name: `Onboarding: ${name}` })

/** Events of sign-in and onboarding. Extras replace the fixed properties that stand before them. */
export function useAuthTracking() {
  const { capture } = usePostHogCapture()
  return useMemo(
    () => ({
      trackLoginStarted: (login_method: string) =>
        capture(AuthEvents.LOGIN_BUTTON_CLICK, { login_method, ...LOGIN }),
      trackLoginCompleted: (login_method: string) =>
        capture(AuthEvents.LOGIN_COMPLETE, { login_method, login_timestamp: now(), ...LOGIN }),
      trackSignupGateProviderClick: (signup_method: string, extras?: Extras) =>
        capture(AuthEvents.SIGNUP_GATE_PROVIDER_CLICK, {
          signup_method,
          click_timestamp: now(),
          ...SIGNUP_GATE,
          ...extras,
        }),
      trackSignupGateCompleted: (signup_method: string, signup_result: string, extras?: Extras) =>
        capture(AuthEvents.SIGNUP_GATE_COMPLETE, {
          signup_method,
          signup_result,
          completion_timestamp: now(),
          ...SIGNUP_GATE,
          ...extras,
        }),
      trackSignupGateFailed: (signup_method: string, extras?: Extras) =>
        capture(AuthEvents.SIGNUP_GATE_FAILED, {
          signup_method,
          fail_timestamp: now(),
          ...SIGNUP_GATE,
          ...extras,
        }),
      trackOnboardingStepViewed: (step_number: number, step_name: string) =>
        capture(OnboardingEvents.STEP_VIEW, { step_number, step_name, ...onboardingStep(step_name) }),
      trackOnboardingStepNext: (step_number: number, step_name: string, extras?: Extras) =>
        capture(OnboardingEvents.STEP_NEXT_CLICK, {
          step_number,
          step_name,
          ...extras,
          ...onboardingStep(step_name),
        }),
      trackOnboardingExperimentExposure: (exposure: OnboardingExperimentExposure) =>
        capture(OnboardingEvents.EXPERIMENT_EXPOSURE, {
          experiment_flag_key: exposure.experiment_flag_key,
          posthog_feature_flag: exposure.experiment_flag_key,
          onboarding_entry_variant: exposure.experiment_variant,
          experiment_variant: exposure.experiment_variant,
          decision_step: exposure.decision_step,
          decision_step_name: exposure.decision_step_name,
          destination_content_type: exposure.destination_content_type,
          is_debug_forced: exposure.is_debug_forced,
          feature_flag_value: exposure.feature_flag_value,
          ...onboardingStep('experiment_exposure'),
        }),
      trackOnboardingStepSelection: (
        step_number: number,
        step_name: string,
        selection_type: string,
        selection_value: unknown,
      ) =>
        capture(OnboardingEvents.STEP_SELECTION, {
          step_number,
          step_name,
          selection_type,
          selection_value,
          ...onboardingStep(step_name),
        }),
      trackOnboardingCompleted: (extras?: Extras) =>
        capture(OnboardingEvents.ONBOARDING_COMPLETE, {
          completion_timestamp: now(),
          $screen_name: 'Onboarding',
          ...extras,
        }),
    }),
    [capture],
  )
}
