import { useEffect } from 'react'
import { LoggerService } from '@/core/loggerService'
import { DramaEpisodeProgressEventService } from '@/learner/dramaEpisodeProgressEventService'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { refreshChatLists } from './services/refreshChatLists'

/** A finished episode may open a chat: it shows in the list and on the badge at once. */
export function useInvalidateChatProgressOnDramaEpisodeCompleted(): void {
  const userId = useResolvedAuthUserId()
  useEffect(() => {
    if (!userId) return
    return DramaEpisodeProgressEventService.onEpisodeCompleted(() => {
      refreshChatLists(userId).catch((error: unknown) =>
        LoggerService.warn(
          'useCharacterChats',
          'Failed to refresh chat progress after drama episode completion',
          { error },
        ),
      )
    })
  }, [userId])
}
