import { LoggerService } from '@/core/loggerService'
import { analytics } from '@/platform/analytics'
import { ONBOARDING_TRACKING_STEPS } from '../model/steps'

const ONBOARDING_ENTRY_FLAG = 'onboarding-content-entry-v4'

/** Which first content a learner gets and why, in the words of the analytics. */
export type OnboardingEntryDecision = {
  experiment_flag_key: string | null
  experiment_variant: string
  onboarding_entry_variant: string
  decision_step: number
  decision_step_name: string
  is_debug_forced: boolean
  feature_flag_value: string | boolean | null
  should_track_experiment_exposure: boolean
  destination_kind: 'learning_path_node' | 'control_lesson'
}

/** Null: no experiment is running. */
function readFlag(): string | boolean | null {
  try {
    return analytics.getFeatureFlag(ONBOARDING_ENTRY_FLAG) ?? null
  } catch (error) {
    LoggerService.warn(
      'OnboardingScreen',
      'Failed to evaluate onboarding experiment flag; going by the level',
      { error },
    )
    return null
  }
}

/**
 * Everybody begins where the home path begins for their level. An experiment may send those who know some Korean
 * elsewhere.
 */
export function decideOnboardingEntry(koreanLevel = 'beginner'): OnboardingEntryDecision {
  const { stepNumber, stepName } = ONBOARDING_TRACKING_STEPS.daily_study_minutes
  const flag = koreanLevel === 'absolute_beginner' ? null : readFlag()
  const isByLevel = flag === null
  const followsPath = isByLevel || flag === 'learning_path_node'
  const variant = isByLevel ? `learning_path_${koreanLevel}` : followsPath ? 'learning_path_node' : 'control'
  return {
    experiment_flag_key: isByLevel ? null : ONBOARDING_ENTRY_FLAG,
    experiment_variant: variant,
    onboarding_entry_variant: variant,
    decision_step: stepNumber,
    decision_step_name: stepName,
    is_debug_forced: false,
    feature_flag_value: flag,
    should_track_experiment_exposure: !isByLevel,
    destination_kind: followsPath ? 'learning_path_node' : 'control_lesson',
  }
}

/** What the events of the launch say about the decision. */
export function describeDecision(decision: OnboardingEntryDecision): Record<string, unknown> {
  const { experiment_flag_key: key, onboarding_entry_variant, experiment_variant } = decision
  return {
    onboarding_entry_variant,
    experiment_variant,
    ...(key && {
      experiment_flag_key: key,
      posthog_feature_flag: key,
      is_debug_forced: decision.is_debug_forced,
      feature_flag_value: decision.feature_flag_value,
    }),
  }
}
