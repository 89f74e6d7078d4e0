import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { needCharacterList } from '@/characters/characterListQuery'
import { useCharacterAccess } from '@/characters/useCharacterAccess'
import { progressQueryKeys } from '@/courses/progressQueryKeys'
import { useAuth } from '@/learner/useAuth'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { buildChatLists } from './model/chatLists'
import { CHAT_LISTS_FRESH_MS, SceneChatContentService } from './sceneChatContentService'

async function loadProgress(userId: string) {
  const [states, completedEpisodeIds] = await Promise.all([
    SceneChatContentService.getUserSessionStates(userId),
    SceneChatContentService.getCompletedEpisodeIds(userId),
    // After a failed read nobody would be locked, and all would write at once.
    needCharacterList(),
  ])
  return { states, completedEpisodeIds }
}

/** The learner's chats, for the list and for the tab's badge. An anonymous learner has none. */
export function useCharacterChats() {
  const { language } = useTranslation('common').i18n
  const { user, isAnonymous, isLoading: isSigningIn } = useAuth()
  const userId = useResolvedAuthUserId() ?? ''
  const enabled = !!userId && !!user && !isAnonymous
  // Without a connection the list says so, and doesn't wait for one.
  const options = { enabled, staleTime: CHAT_LISTS_FRESH_MS, networkMode: 'always' } as const
  const entrypoints = useQuery({
    ...options,
    queryKey: [...progressQueryKeys.chat(userId), 'entrypoints'],
    queryFn: () => SceneChatContentService.getEntrypoints(),
  })
  const progress = useQuery({
    ...options,
    queryKey: [...progressQueryKeys.chat(userId), 'progress'],
    queryFn: () => loadProgress(userId),
  })
  const { characterAccess, isLoading: isAccessLoading } = useCharacterAccess()
  const lists = useMemo(() => {
    if (!enabled || !entrypoints.data || !progress.data || isAccessLoading) return null
    const lockedCharacterIds = characterAccess.filter((one) => one.isLocked).map(({ id }) => id)
    return buildChatLists(entrypoints.data, { ...progress.data, lockedCharacterIds }, language)
  }, [enabled, entrypoints.data, progress.data, characterAccess, isAccessLoading, language])
  const { activeChats = [], lockedChats = [] } = lists ?? {}
  const isLoading =
    !lists && (enabled ? entrypoints.isFetching || progress.isFetching || isAccessLoading : isSigningIn)
  return {
    activeChats,
    lockedChats,
    hasUnreadChat: activeChats.some((chat) => chat.unreadCount > 0),
    finishedIds: (progress.data?.states ?? []).flatMap((state) =>
      state.completedAt ? state.entrypointId : [],
    ),
    isLoading,
    /** Only while there is nothing to show: a list outlives a refresh that failed. */
    error: lists || isLoading ? null : (entrypoints.error ?? progress.error),
    retry() {
      if (enabled) void Promise.all([entrypoints.refetch(), progress.refetch()])
    },
  }
}
