import { useIsFocused } from 'expo-router'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ChatListEvents } from '@/core/analyticsEvents'
import { useAppStore } from '@/core/useAppStore'
import { useChatFormatSurvey } from '@/feedback/useChatFormatSurvey'
import { useLockedToast } from '@/ui/useLockedToast'
import { previewOf } from '../model/previewOf'
import { trackInList } from '../services/trackInList'
import type { CharacterChat, ChatSection } from '../types'
import { useCharacterChats } from '../useCharacterChats'
import { useChatBanner } from './useChatBanner'
import { useChatUserId } from './useChatUserId'

export type OpenChat = (sessionId: string, how?: { withCall: boolean }) => void

export function useChatList(onOpen: OpenChat) {
  const { t } = useTranslation(['common', 'course'])
  const userId = useChatUserId()
  const name = useAppStore((store) => store.userProfile?.display_name)
  const { activeChats, lockedChats, isLoading, error, retry } = useCharacterChats()
  const { showLockedToast, ...toast } = useLockedToast()
  const [search, setSearch] = useState('')
  const [isRequesting, setRequesting] = useState(false)
  const survey = useChatFormatSurvey(userId)
  const unread = activeChats.filter((chat) => chat.unreadCount > 0)
  const banner = useChatBanner(userId, unread[0], useIsFocused() && !survey.visible && !isRequesting)
  const wanted = search.trim().toLowerCase()

  return {
    isLoading,
    error,
    retry,
    toast,
    survey,
    search,
    setSearch,
    isSearching: wanted !== '',
    chatsOf: (section: ChatSection) =>
      [...activeChats, ...lockedChats].filter(
        (chat) => chat.section === section && chat.characterName.toLowerCase().includes(wanted),
      ),
    hasNews: (section: ChatSection) => unread.some((chat) => chat.section === section),
    previewOf: (chat: CharacterChat) => previewOf(chat.previewText, name),
    open(chat: CharacterChat) {
      if (chat.isLocked) return showLockedToast(t('course:story.lockedChatToastMessage'))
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
      /** The event is the request: no table takes it. */
      submit(texts: Record<string, string>) {
        setRequesting(false)
        if (Object.values(texts).every((text) => text === '')) return
        trackInList(ChatListEvents.STORY_REQUEST_SUBMIT, undefined, texts)
        showLockedToast(t('chat.storyRequest.thanks'))
      },
    },
  }
}
