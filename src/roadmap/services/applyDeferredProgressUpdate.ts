import { LoggerService } from '@/core/loggerService'
import { queryClient } from '@/core/queryClient'
import { CONTENT_TYPES } from '@/core/records/progress'
import { ContentProgressService } from '@/courses/contentProgressService'
import { upsertUserProgressCache } from '@/courses/upsertUserProgressCache'
import type { DeferredProgressUpdate } from '@/learner/onboardingTypes'

const CATEGORY = 'CourseItemLauncherScreen'

/** Hands a completion that waited for the sign-up to the outbox, which keeps it until the backend has it. */
export async function applyDeferredProgressUpdate(
  userId: string,
  update: DeferredProgressUpdate,
): Promise<void> {
  const { contentId, metadata, sceneId } = update
  const contentType = CONTENT_TYPES.find((type) => type === update.contentType)
  if (!contentType || (contentType === 'simulation_card' && !sceneId)) {
    LoggerService.warn(CATEGORY, 'Skipping deferred scene progress update because sceneId is missing', update)
    return
  }
  try {
    const content = { contentType, contentId, sceneId }
    const progress = await ContentProgressService.completeContent(userId, content, metadata)
    upsertUserProgressCache({ queryClient, userId, progress })
  } catch (error) {
    LoggerService.error(CATEGORY, 'Failed to apply deferred progress update', error)
  }
}
