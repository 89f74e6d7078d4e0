import { CharacterService, DEFAULT_CHARACTER_KEY } from '@/characters/characterService'
import { useCharacterStore } from '@/characters/useCharacterStore'
import { withSecondTry } from '@/core/connectionFailure'
import { getCurrentLanguage } from '@/core/contentTranslation'
import { LoggerService } from '@/core/loggerService'
import { KOREAN_LEVELS } from '@/core/records/lesson'
import { SupabaseService } from '@/core/supabaseService'
import type { useAuthTracking } from '@/core/useAuthTracking'
import { withTimeLimit } from '@/core/withTimeLimit'
import { isAnonymousAuthUser } from '@/learner/anonymousUser'
import { AuthService } from '@/learner/authService'
import { AuthStateManager } from '@/learner/authStateManager'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import type { OnboardingFormData } from '@/learner/onboardingTypes'
import { saveProfileChanges } from '@/learner/profileChanges'
import type { AuthRouteParams } from '@/navigation/authRouteParams'
import {
  buildControlLessonDestination,
  buildLearningPathDestination,
  type OnboardingDestination,
} from '../model/destination'
import { ONBOARDING_TRACKING_STEPS, PRE_COURSE_STEP_COUNT } from '../model/steps'
import { profileOf } from '../profileAnswers'
import { describeDecision, type OnboardingEntryDecision } from './entryDecision'
import { resolveOnboardingLearningPathEntryForLevel } from './learningPathEntry'

const CATEGORY = 'OnboardingScreen'
const STEP_MS = 12_000

type FirstContentRequest = {
  formData: OnboardingFormData
  displayName: string
  decision: OnboardingEntryDecision
  tracking: Pick<ReturnType<typeof useAuthTracking>, 'trackOnboardingStepNext' | 'trackOnboardingCompleted'>
}

async function signIn(onboardingFlowVariant: string) {
  const { user } = await withSecondTry(() =>
    withTimeLimit(AuthService.signInAnonymously({ onboardingFlowVariant }), STEP_MS),
  )
  if (!user?.id) throw new Error('Unable to create current anonymous user')
  // Until the whole app knows the learner, content is closed to them.
  await AuthStateManager.refreshCurrentSession()
  return user
}

async function selectCharacter(choice: string | undefined): Promise<string | null> {
  const characters = await withTimeLimit(CharacterService.getActiveCharacters(), STEP_MS)
  const character =
    characters.find(({ key }) => key === choice) ??
    characters.find(({ key }) => key === DEFAULT_CHARACTER_KEY)
  useCharacterStore
    .getState()
    .setCharacterSelection(character?.key ?? DEFAULT_CHARACTER_KEY, character?.id ?? null)
  return character?.id ?? null
}

async function findDestination(
  decision: OnboardingEntryDecision,
  { koreanLevel }: OnboardingFormData,
): Promise<OnboardingDestination> {
  if (decision.destination_kind === 'control_lesson') return buildControlLessonDestination()
  const level = KOREAN_LEVELS.find((one) => one === koreanLevel) ?? 'beginner'
  const entry = await withTimeLimit(resolveOnboardingLearningPathEntryForLevel(level), STEP_MS)
  // There is no way out of the first lesson but its end, so it needs cards.
  if (entry.nodeKind === 'voca' && entry.preloadedLessonData.progress?.total_problems === 0) {
    LoggerService.warn(CATEGORY, 'First lesson of the path has no words; opening the first day lesson', {
      nodeId: entry.nodeId,
    })
    return buildControlLessonDestination()
  }
  return buildLearningPathDestination(entry, getCurrentLanguage())
}

async function markStart(): Promise<void> {
  try {
    await SupabaseService.markAnonymousOnboardingStarted()
  } catch (error) {
    LoggerService.warn(CATEGORY, 'Anonymous onboarding marker failed before first scene; continuing', {
      error,
    })
  }
}

/**
 * Makes everything ready for a newcomer's first content and says where it is. The session is written last of all
 * that can fail: until then the learner can simply answer again.
 */
export async function startFirstContent({
  formData,
  displayName,
  decision,
  tracking,
}: FirstContentRequest): Promise<AuthRouteParams> {
  const user =
    (await withTimeLimit(SupabaseService.getSession(), STEP_MS))?.user ??
    (await signIn(decision.onboarding_entry_variant))
  const characterId = await selectCharacter(formData.characterChoice)
  const destination = await findDestination(decision, formData)

  await OnboardingSessionService.updateSession({
    phase: 'pre_course',
    preCourseStep: PRE_COURSE_STEP_COUNT,
    formData,
    displayName,
    completeOnboardingAfterLogin: destination.completeOnboardingAfterLogin || undefined,
    recommendedCategoryId: null,
    recommendedCourseId: destination.recommendedCourseId,
    recommendedCourseItemId: destination.recommendedCourseItemId,
    activeContentLaunchAtMs: Date.now(),
    pendingContinuation: destination.pendingContinuation,
  })

  const { stepNumber, stepName } = ONBOARDING_TRACKING_STEPS.course_introduction
  tracking.trackOnboardingStepNext(stepNumber, stepName, {
    character_choice: formData.characterChoice ?? null,
    motivation: formData.motivation ?? null,
    ...destination.destinationMetadata,
    ...describeDecision(decision),
  })
  tracking.trackOnboardingCompleted({
    completion_source: 'pre_course',
    completed_step_count: PRE_COURSE_STEP_COUNT,
    has_display_name: displayName !== '',
    ...describeDecision(decision),
  })
  saveProfileChanges(user.id, profileOf(formData, displayName, characterId))
  if (isAnonymousAuthUser(user)) void markStart()
  return destination.pendingContinuation.params
}
