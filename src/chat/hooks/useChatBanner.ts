import { useEffect, useState } from 'react'
import { ChatListEvents } from '@/core/analyticsEvents'
import { shouldDisableSurveyUi } from '@/core/buildEnv'
import { useInterruption } from '@/core/interruptions'
import { boolean } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { useLatestRef } from '@/core/useLatestRef'
import { trackInList } from '../services/trackInList'
import type { CharacterChat } from '../types'

const DELAY_MS = 800
const SHOWN_MS = 6000

const seenBy = (userId: string) => storedRecord(boolean, `chat_fake_notification_seen_v1:${userId}`)

/** Announces one unread chat that the list doesn't show, once to each learner. */
export function useChatBanner(
  userId: string | undefined,
  unread: CharacterChat | undefined,
  isClear: boolean,
) {
  const [chat, setChat] = useState<CharacterChat | null>(null)
  const latest = useLatestRef(unread)
  const mayShow = isClear && !!unread && !shouldDisableSurveyUi()
  useEffect(() => {
    if (!mayShow || !userId || seenBy(userId).read()) return
    const timer = setTimeout(() => setChat(latest.current ?? null), DELAY_MS)
    return () => clearTimeout(timer)
  }, [mayShow, userId, latest])

  if (chat && (!isClear || chat.sessionId !== unread?.sessionId)) setChat(null)
  const isOn = useInterruption(chat !== null)
  const end = useLatestRef((event: string) => {
    setChat(null)
    if (chat) trackInList(event, chat)
  })
  useEffect(() => {
    if (!isOn || !chat || !userId) return
    seenBy(userId).write(true)
    trackInList(ChatListEvents.FAKE_NOTIFICATION_VIEW, chat)
    const timer = setTimeout(() => end.current(ChatListEvents.FAKE_NOTIFICATION_DISMISS), SHOWN_MS)
    return () => clearTimeout(timer)
  }, [isOn, chat, userId, end])

  return { chat: isOn ? chat : null, accept: () => end.current(ChatListEvents.FAKE_NOTIFICATION_ACCEPT) }
}
