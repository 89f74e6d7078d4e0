import { useIsFocused } from 'expo-router'
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ChatListEvents } from '@/core/analyticsEvents'
import { shouldDisableSurveyUi } from '@/core/buildEnv'
import { useInterruption } from '@/core/interruptions'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import { captureEvent } from '@/core/usePostHogCapture'
import type { ChatFormatSurveyModalProps } from './ChatFormatSurveyModal'
import type { ChatFormatSurveyOptionOrder } from './types'

/** Without a user id behind it, it is the answer of an older release, and counts for everybody on the device. */
const ANSWER_KEY = 'chat_format_survey_v1'
const ORDER_KEY = 'chat_format_survey_order_v1'

/** The order is drawn once for each learner. Null for one who has answered. */
async function orderToAskIn(userId: string): Promise<ChatFormatSurveyOptionOrder | null> {
  for (const key of [`${ANSWER_KEY}:${userId}`, ANSWER_KEY]) {
    if (await MMKVStorageService.getItem(key)) return null
  }
  const stored = await MMKVStorageService.getItem(`${ORDER_KEY}:${userId}`)
  if (stored === 'character_first' || stored === 'story_first') return stored
  const drawn = Math.random() < 0.5 ? 'character_first' : 'story_first'
  await MMKVStorageService.setItem(`${ORDER_KEY}:${userId}`, drawn)
  return drawn
}

const describe = (order: ChatFormatSurveyOptionOrder) => ({
  $screen_name: 'ChatList',
  option_order: order,
  first_choice: order === 'character_first' ? 'character_chat' : 'story_chat',
  survey_user_scope: 'user',
})

/** The chat list's one question to each learner. It shows only while the calling screen is in front and not busy. */
export function useChatFormatSurvey(
  userId: string | null | undefined,
  isBusy = false,
): ChatFormatSurveyModalProps {
  const { t } = useTranslation('common')
  const [open, setOpen] = useState<{ userId: string; order: ChatFormatSurveyOptionOrder } | null>(null)
  useEffect(() => {
    if (!userId || shouldDisableSurveyUi()) return
    let isCurrent = true
    void orderToAskIn(userId).then((order) => isCurrent && setOpen(order && { userId, order }))
    return () => {
      isCurrent = false
    }
  }, [userId])

  const isFocused = useIsFocused()
  const visible = useInterruption(isFocused && !isBusy && open !== null && open.userId === userId, 'survey')
  const optionOrder = open?.order ?? 'character_first'
  const wasSeen = useRef(false)
  useEffect(() => {
    if (!visible || wasSeen.current) return
    wasSeen.current = true
    captureEvent(ChatListEvents.FORMAT_SURVEY_VIEW, describe(optionOrder))
  }, [visible, optionOrder])

  return {
    visible,
    optionOrder,
    labels: {
      title: t('chat.formatSurvey.title'),
      characterTitle: t('chat.formatSurvey.characterTitle'),
      characterDescription: t('chat.formatSurvey.characterDescription'),
      storyTitle: t('chat.formatSurvey.storyTitle'),
      storyDescription: t('chat.formatSurvey.storyDescription'),
      confirm: t('chat.formatSurvey.confirm'),
    },
    onSelect(choice) {
      setOpen(null)
      void MMKVStorageService.setItem(`${ANSWER_KEY}:${userId}`, choice)
      captureEvent(ChatListEvents.FORMAT_SURVEY_SUBMIT, { ...describe(optionOrder), choice })
    },
  }
}
