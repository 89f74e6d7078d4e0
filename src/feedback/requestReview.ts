import { ReviewEvents } from '@/core/analyticsEvents'
import { captureEvent } from '@/core/usePostHogCapture'
import { ReviewService } from './services/reviewService'
import type { ReviewPromptResult, ReviewTrigger } from './types'

/** At a moment of success: asks for a rating in the store when that is due, and reports the attempt either way. */
export async function requestReview(trigger: ReviewTrigger): Promise<ReviewPromptResult> {
  const result = await ReviewService.getInstance().requestReview(trigger)
  const { prompted, reason, analyticsContext } = result
  const attempt = {
    trigger_type: trigger.type,
    prompted,
    days_since_last_prompt: analyticsContext.daysSinceLastPrompt,
    total_prompt_count: analyticsContext.totalPromptCount,
    session_shown: analyticsContext.sessionShown,
  }
  captureEvent(ReviewEvents.TRIGGER_ATTEMPT, { ...attempt, can_show: analyticsContext.canShow })
  if (prompted) captureEvent(ReviewEvents.PROMPT_VIEW, attempt)
  else captureEvent(ReviewEvents.PROMPT_SKIP, { ...attempt, skip_reason: reason })
  return result
}
