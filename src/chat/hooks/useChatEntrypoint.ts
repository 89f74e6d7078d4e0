import { useQuery } from '@tanstack/react-query'
import { LoggerService } from '@/core/loggerService'
import { queryClient } from '@/core/queryClient'
import { progressQueryKeys } from '@/courses/progressQueryKeys'
import { CHAT_LISTS_FRESH_MS, SceneChatContentService } from '../sceneChatContentService'
import type { SceneChatEntrypoint } from '../types'

/** After a call, and from a call's notification, the address names the call's session. */
const among = (entrypoints: SceneChatEntrypoint[], id: string) =>
  entrypoints.find((entrypoint) => entrypoint.id === id) ??
  entrypoints.find((entrypoint) => entrypoint.callPracticeSessionId === id)

async function find(id: string): Promise<SceneChatEntrypoint | null> {
  try {
    return (
      (await SceneChatContentService.getEntrypointById(id)) ??
      among(await SceneChatContentService.getEntrypoints(), id) ??
      null
    )
  } catch (error) {
    LoggerService.warn('ChatScreen', 'Failed to find the chat', { sessionId: id, error })
    throw error
  }
}

/** The chat that an id names, locked or not. One that the list knows is there at once, also without a network. */
export function useChatEntrypoint(userId: string | undefined, id: string | undefined) {
  const listKey = [...progressQueryKeys.chat(userId ?? ''), 'entrypoints']
  const listed = id ? among(queryClient.getQueryData<SceneChatEntrypoint[]>(listKey) ?? [], id) : undefined
  const { data, isPending } = useQuery({
    queryKey: ['chatEntrypoint', id],
    queryFn: () => find(id ?? ''),
    enabled: !!id && !!userId && !listed,
    staleTime: CHAT_LISTS_FRESH_MS,
    networkMode: 'always',
    retry: false,
  })
  return { entrypoint: listed ?? data ?? null, isLooking: !!id && !listed && isPending }
}
