import { useFocusEffect } from 'expo-router'
import { useCallback, useEffect, useState } from 'react'
import { hasStartedSceneChat } from '@/chat/hasStartedSceneChat'
import { SceneChatContentService } from '@/chat/sceneChatContentService'
import type { SceneChatEntrypoint, SceneChatSessionState } from '@/chat/types'
import { LoggerService } from '@/core/loggerService'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { buildChatSessionHref } from '@/navigation/routerHrefs'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { findDramaChat } from '../model/dramaDetail'
import type { DramaCatalogEpisode } from '../types'

const TOAST_MS = 1800

type Lists = { userId: string; entrypoints: SceneChatEntrypoint[]; states: SceneChatSessionState[] }

/** The chat that belongs to a drama, for its badge; none when the chats can't be read. */
export function useDramaChat(episodes: DramaCatalogEpisode[] = []) {
  const router = useScreenRouter()
  const userId = useResolvedAuthUserId()
  const [lists, setLists] = useState<Lists | null>(null)
  useFocusEffect(
    useCallback(() => {
      if (!userId) return
      Promise.all([
        SceneChatContentService.getEntrypoints(),
        SceneChatContentService.getUserSessionStates(userId),
      ]).then(
        ([entrypoints, states]) => setLists({ userId, entrypoints, states }),
        (error: unknown) => {
          setLists(null)
          LoggerService.error('DramaDetailScreen', 'Failed to load drama scene chat entrypoints', error)
        },
      )
    }, [userId]),
  )

  const [lockedPresses, setLockedPresses] = useState(0)
  useEffect(() => {
    if (lockedPresses === 0) return
    const timer = setTimeout(() => setLockedPresses(0), TOAST_MS)
    return () => clearTimeout(timer)
  }, [lockedPresses])

  const chat = lists && lists.userId === userId ? findDramaChat(episodes, lists.entrypoints) : null
  const state = lists?.states.find(({ entrypointId }) => entrypointId === chat?.entrypoint.id)
  return {
    showsLockedToast: lockedPresses > 0,
    badge: chat && {
      characterKey: chat.entrypoint.character.key,
      characterName: chat.entrypoint.character.romanName,
      isLocked: chat.isLocked,
      unreadCount: chat.isLocked || hasStartedSceneChat(state) ? 0 : 1,
      onPress: () =>
        chat.isLocked
          ? setLockedPresses((count) => count + 1)
          : router.push(
              buildChatSessionHref({ sessionId: chat.entrypoint.id, returnTo: 'storyDramaDetail' }),
            ),
    },
  }
}
