import { untilFetched } from '@/core/untilFetched'
import { registerSignInHandlers } from '@/learner/signInHandlers'

// These are part of every sign-in, so they are registered before the first one. Their code comes on demand.
registerSignInHandlers({
  onProfileLoaded: async (userId, isAnonymous) => {
    const { normalizeCharacterSelection } = await untilFetched(
      () => import('@/characters/normalizeCharacterSelection'),
    )
    await normalizeCharacterSelection(userId, isAnonymous)
  },
  onAnonymousAccountRenewed: async (userId) => {
    const { saveRecordedAnswers } = await untilFetched(() => import('@/onboarding/profileAnswers'))
    await saveRecordedAnswers(userId)
  },
  onSessionRestored: async () => {
    const { resumeAnonymousLearningClaim } = await untilFetched(
      () => import('@/courses/anonymousLearningState'),
    )
    await untilFetched(resumeAnonymousLearningClaim)
  },
})
