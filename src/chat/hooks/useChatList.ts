import { useQuery } from '@tanstack/react-query'
import { useIsFocused } from 'expo-router'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useCharacterAccess } from '@/characters/useCharacterAccess'
import { ChatListEvents } from '@/core/analyticsEvents'
import { useAppStore } from '@/core/useAppStore'
import { useChatFormatSurvey } from '@/feedback/useChatFormatSurvey'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useStreak } from '@/learner/useStreak'
import { buildDramaEpisodeHref } from '@/navigation/routerHrefs'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { SHOWN_WITH_ACTION_MS, useLockedToast } from '@/ui/useLockedToast'
import { type CharacterRequest, requestCharacter } from '../characterRequests'
import { previewOf } from '../model/previewOf'
import { loadStories, type Story } from '../services/loadStories'
import { trackInList } from '../services/trackInList'
import type { CharacterChat, ChatSection } from '../types'
import { useCharacterChats } from '../useCharacterChats'
import { useChatBanner } from './useChatBanner'

export type OpenChat = (sessionId: string, how?: { withCall: boolean }) => void

export function useChatList(section: ChatSection, onOpen: OpenChat) {
  const { t, i18n } = useTranslation(['common', 'course', 'auth'])
  const router = useScreenRouter()
  const userId = useResolvedAuthUserId()
  const name = useAppStore((store) => store.userProfile?.display_name)
  const { activeChats, lockedChats, finishedIds, isLoading, error, retry } = useCharacterChats()
  const { characters, characterAccess } = useCharacterAccess()
  const { showLockedToast, ...toast } = useLockedToast()
  const [search, setSearch] = useState('')
  const [isRequesting, setRequesting] = useState(false)
  const survey = useChatFormatSurvey(userId, isRequesting)
  const unread = activeChats.filter((chat) => chat.unreadCount > 0)
  const unseen = unread.find((chat) => chat.section !== section)
  const banner = useChatBanner(userId, unseen, useIsFocused() && !isRequesting)
  const wanted = search.trim().normalize('NFC').toLowerCase()
  const isWanted = ({ characterKey, characterName }: CharacterChat) => {
    const koreanName = characters.find(({ key }) => key === characterKey)?.koreanName ?? ''
    return `${koreanName} ${characterName}`.toLowerCase().includes(wanted)
  }
  const { streakData } = useStreak(userId)
  const { data: stories } = useQuery({
    queryKey: ['chatStories'],
    queryFn: loadStories,
    enabled: section === 'stories' && lockedChats.some((chat) => chat.section === section),
    staleTime: Number.POSITIVE_INFINITY,
  })
  const [storyToWatch, setStoryToWatch] = useState<Story>()

  /** What opens a locked chat. */
  function wayTo({ section, characterKey }: CharacterChat, story: Story | undefined) {
    if (story) {
      const title = story.titleI18n?.[i18n.language] || story.title
      return t('course:story.lockedChatStory', { title })
    }
    if (section === 'stories') return t('course:story.lockedChatToastMessage')
    const days = characterAccess.find(({ key }) => key === characterKey)?.unlockStreakDays ?? 0
    const count = streakData ? days - streakData.currentStreak : 0
    return count > 0
      ? t('course:streakShare.moreDaysToUnlock', { count })
      : t('auth:koreanCharacter.lockedToast.message')
  }

  function explainLock(chat: CharacterChat) {
    const story = stories?.find(({ episodes }) =>
      episodes.some(({ episodeId }) => episodeId === chat.dramaEpisodeId),
    )
    setStoryToWatch(story)
    showLockedToast(wayTo(chat, story), story && SHOWN_WITH_ACTION_MS)
  }

  return {
    isLoading,
    error,
    retry,
    toast: {
      ...toast,
      action: storyToWatch && {
        title: t('course:story.playLabel'),
        onPress() {
          toast.dismissLockedToast()
          router.push(buildDramaEpisodeHref({ dramaId: storyToWatch.dramaId }))
        },
      },
    },
    survey,
    search,
    setSearch,
    isSearching: wanted !== '',
    chatsOf: (section: ChatSection) =>
      [...activeChats, ...lockedChats].filter((chat) => chat.section === section && isWanted(chat)),
    isFinished: (chat: CharacterChat) => finishedIds.includes(chat.sessionId),
    hasNews: (section: ChatSection) => unread.some((chat) => chat.section === section),
    previewOf: (chat: CharacterChat) => previewOf(chat.previewText, name),
    open(chat: CharacterChat) {
      if (chat.isLocked) return explainLock(chat)
      trackInList(ChatListEvents.ITEM_OPEN, chat)
      onOpen(chat.sessionId)
    },
    call(chat: CharacterChat) {
      trackInList(ChatListEvents.CALL_START_TAP, chat)
      onOpen(chat.sessionId, { withCall: true })
    },
    announced: banner.chat,
    openAnnounced(chat: CharacterChat) {
      banner.accept()
      onOpen(chat.sessionId)
    },
    request: {
      visible: isRequesting,
      open() {
        trackInList(ChatListEvents.STORY_REQUEST_OPEN)
        setRequesting(true)
      },
      dismiss() {
        trackInList(ChatListEvents.STORY_REQUEST_DISMISS)
        setRequesting(false)
      },
      submit(request: CharacterRequest) {
        setRequesting(false)
        if (!userId || Object.values(request).every((text) => text === '')) return
        requestCharacter(userId, request)
        trackInList(ChatListEvents.STORY_REQUEST_SUBMIT, undefined, request)
        setStoryToWatch(undefined)
        showLockedToast(t('chat.storyRequest.thanks'))
      },
    },
  }
}
