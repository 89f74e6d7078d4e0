import { queryClient } from '@/core/queryClient'
import { progressQueryKeys } from '@/courses/progressQueryKeys'
import { SceneChatContentService } from '../sceneChatContentService'

/** The service forgets first, or the queries would get its old answer; a read that is on its way is too old. */
export async function refreshChatLists(userId: string): Promise<void> {
  const queryKey = progressQueryKeys.chat(userId)
  SceneChatContentService.clearUserCache(userId)
  await queryClient.cancelQueries({ queryKey })
  await queryClient.invalidateQueries({ queryKey })
}
