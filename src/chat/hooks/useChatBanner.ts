import { useEffect, useState } from 'react'
import { ChatListEvents } from '@/core/analyticsEvents'
import { shouldDisableSurveyUi } from '@/core/buildEnv'
import { boolean } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { useLatestRef } from '@/core/useLatestRef'
import { trackInList } from '../services/trackInList'
import type { CharacterChat } from '../types'

const DELAY_MS = 800
const SHOWN_MS = 6000

/** Announces one unread chat, once to each learner, at a moment when nothing lies over the list. */
export function useChatBanner(
  userId: string | undefined,
  unread: CharacterChat | undefined,
  isClear: boolean,
) {
  const [chat, setChat] = useState<CharacterChat | null>(null)
  const latest = useLatestRef(unread)
  const mayShow = isClear && !!unread && !shouldDisableSurveyUi()
  useEffect(() => {
    if (!mayShow || !userId) return
    const seen = storedRecord(boolean, `chat_fake_notification_seen_v1:${userId}`)
    if (seen.read()) return
    const timer = setTimeout(() => {
      seen.write(true)
      setChat(latest.current ?? null)
      trackInList(ChatListEvents.FAKE_NOTIFICATION_VIEW, latest.current)
    }, DELAY_MS)
    return () => clearTimeout(timer)
  }, [mayShow, userId, latest])

  const end = useLatestRef((event: string) => {
    setChat(null)
    if (chat) trackInList(event, chat)
  })
  useEffect(() => {
    if (!chat) return
    const timer = setTimeout(() => end.current(ChatListEvents.FAKE_NOTIFICATION_DISMISS), SHOWN_MS)
    return () => clearTimeout(timer)
  }, [chat, end])

  return { chat, accept: () => end.current(ChatListEvents.FAKE_NOTIFICATION_ACCEPT) }
}
