import { captureEvent } from '@/core/usePostHogCapture'
import type { CharacterChat } from '../types'

export const trackInList = (event: string, chat?: CharacterChat, more?: Record<string, string>) =>
  captureEvent(event, {
    $screen_name: 'ChatList',
    ...(chat && { session_id: chat.sessionId, character_key: chat.characterKey }),
    ...more,
  })
