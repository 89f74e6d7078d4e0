import { CharacterService } from '@/characters/characterService'
import { NoConnectionError } from '@/core/connectionFailure'
import { SupabaseService } from '@/core/supabaseService'
import { AuthService } from '@/learner/authService'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { saveProfileChanges } from '@/learner/profileChanges'
import { analytics } from '@/platform/analytics'
import { decideOnboardingEntry } from './entryDecision'
import { buildOnboardingVocaLesson, resolveOnboardingLearningPathEntryForLevel } from './learningPathEntry'
import { startFirstContent } from './startFirstContent'

jest.mock('@/learner/profileChanges', () => ({ saveProfileChanges: jest.fn() }))
jest.mock('./learningPathEntry', () => ({
  ...jest.requireActual('./learningPathEntry'),
  resolveOnboardingLearningPathEntryForLevel: jest.fn(),
}))

const resolveEntry = resolveOnboardingLearningPathEntryForLevel as jest.Mock
const word = {
  node_id: 'n',
  sort_order: 1,
  word_media_key: 'k',
  media_type: 'word' as const,
  word_kor: '집',
  roman: 'jip',
  meaning_en: 'home',
}
const entryOf = (words: (typeof word)[]) => ({
  nodeId: 'n',
  lessonOrder: 10,
  title: 'Voca Set 1',
  level: 'absolute_beginner',
  nodeKind: 'voca',
  preloadedLessonData: buildOnboardingVocaLesson(
    { id: 'voca_1', rank: 1 },
    'Voca Set 1',
    'absolute_beginner',
    words,
  ),
})

const start = (koreanLevel: string) =>
  startFirstContent({
    formData: { koreanLevel, learningGoals: [], characterChoice: 'do_min' },
    displayName: 'Mina',
    decision: decideOnboardingEntry(koreanLevel),
    tracking: { trackOnboardingStepNext: jest.fn(), trackOnboardingCompleted: jest.fn() },
  })
const lessonOf = (target: unknown) =>
  (target as { params: { params: { lessonId: string } } }).params.params.lessonId

beforeEach(async () => {
  jest.restoreAllMocks()
  await OnboardingSessionService.reset()
  const user = { id: 'u1', is_anonymous: true }
  jest.spyOn(SupabaseService, 'getSession').mockResolvedValue({ user } as never)
  jest.spyOn(SupabaseService, 'markAnonymousOnboardingStarted').mockRejectedValue(new Error('no answer'))
  jest.spyOn(CharacterService, 'getActiveCharacters').mockResolvedValue([])
})

test.each([
  ['absolute_beginner', 'learning_path_node', 'learning_path_absolute_beginner', 'learning_path_node'],
  ['beginner', 'learning_path_node', 'learning_path_node', 'learning_path_node'],
  ['beginner', 'control', 'control', 'control_lesson'],
  ['beginner', true, 'control', 'control_lesson'],
  ['beginner', false, 'control', 'control_lesson'],
  ['intermediate', undefined, 'learning_path_intermediate', 'learning_path_node'],
  ['elementary', '(unreadable)', 'learning_path_elementary', 'learning_path_node'],
])('level %s with flag %s follows "%s"', (level, flag, variant, kind) => {
  const read = jest.spyOn(analytics, 'getFeatureFlag').mockImplementation(() => {
    if (flag === '(unreadable)') throw new Error('No flags')
    return flag
  })
  const isExperiment = !variant.startsWith('learning_path_') || variant === 'learning_path_node'
  expect(decideOnboardingEntry(level)).toMatchObject({
    experiment_variant: variant,
    destination_kind: kind,
    experiment_flag_key: isExperiment ? 'onboarding-content-entry-v4' : null,
    feature_flag_value: isExperiment ? flag : null,
    should_track_experiment_exposure: isExperiment,
  })
  expect(read).toHaveBeenCalledTimes(level === 'absolute_beginner' ? 0 : 1)
})

test('the lesson that opens is the one a restart leads back to, and the answers go to the profile', async () => {
  resolveEntry.mockResolvedValue(entryOf([word]))
  const target = await start('absolute_beginner')
  expect(lessonOf(target)).toBe('voca_1')
  expect(await OnboardingSessionService.getSession()).toMatchObject({
    preCourseStep: 13,
    completeOnboardingAfterLogin: true,
    pendingContinuation: { type: 'auth_route', params: JSON.parse(JSON.stringify(target)) },
  })
  expect(OnboardingSessionService.isContentRunning()).toBe(true)
  expect(saveProfileChanges).toHaveBeenCalledWith('u1', {
    display_name: 'Mina',
    korean_level: 'absolute_beginner',
    native_language: 'en',
  })
})

test('a path without words gives way to the first day lesson', async () => {
  resolveEntry.mockResolvedValue(entryOf([]))
  expect(lessonOf(await start('absolute_beginner'))).toBe('library-voca-1')
})

test('a failed launch leaves the session where it was', async () => {
  await OnboardingSessionService.updateSession({ preCourseStep: 11 })
  resolveEntry.mockRejectedValue(new Error('No published onboarding learning path is available'))
  await expect(start('absolute_beginner')).rejects.toThrow('No published')
  expect(await OnboardingSessionService.getSession()).toMatchObject({
    preCourseStep: 11,
    pendingContinuation: null,
  })
})

test('a new learner is signed in once more when the first answer is lost', async () => {
  jest.spyOn(SupabaseService, 'getSession').mockResolvedValue(null)
  const signIn = jest
    .spyOn(AuthService, 'signInAnonymously')
    .mockRejectedValueOnce(new NoConnectionError())
    .mockResolvedValue({ user: { id: 'u2', is_anonymous: true }, session: null } as never)
  resolveEntry.mockResolvedValue(entryOf([word]))
  expect(lessonOf(await start('beginner'))).toBe('voca_1')
  expect(signIn).toHaveBeenLastCalledWith({ onboardingFlowVariant: 'learning_path_beginner' })
})
