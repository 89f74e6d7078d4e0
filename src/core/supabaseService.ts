import { UserProfileOperations } from './backend/userProfile'
import { onDemand } from './onDemand'

const backend = new UserProfileOperations()

/** The backend as every other service uses it: one client, its session and the learner's profile. */
export const SupabaseService = Object.assign(
  backend,
  onDemand(
    async () => new (await import('./backend/archive')).ArchiveOperations(backend),
    [
      'updateOnboardingStep',
      'getOnboardingProgress',
      'isOnboardingCompleted',
      'createConversationSession',
      'updateConversationSession',
      'getConversationSession',
      'getAvailableNativeReviewers',
      'searchNativeReviewers',
      'getUserFeedbackCredits',
      'createNativeFeedbackRequest',
      'getUserFeedbackRequests',
      'getFeedbackRequestById',
      'cancelFeedbackRequest',
      'getFeedbackResponses',
      'submitFeedbackResponse',
      'getWeeklyLearningStats',
    ],
  ),
)
