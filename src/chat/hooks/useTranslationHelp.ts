import { useState } from 'react'
import { ChatEvents } from '@/core/analyticsEvents'
import { useLatestRef } from '@/core/useLatestRef'
import type { ChatError } from '../model/conversation'
import type { Room } from '../model/room'
import type { ReplySuggestion } from '../model/runtime'
import { translateDialog } from '../services/chatFunctions'
import { trackInRoom } from '../services/trackInRoom'
import { warnOfRoom } from '../services/warnOfRoom'

/** The Korean for what stands in the input. It belongs to those very words, and goes when they change. */
export function useTranslationHelp(room: Room, draft: string, setError: (error: ChatError | null) => void) {
  const words = draft.trim()
  const latestWords = useLatestRef(words)
  const [asked, setAsked] = useState<{ words: string; reply?: ReplySuggestion } | null>(null)
  if (asked && asked.words !== words) setAsked(null)
  const isTranslating = asked !== null && !asked.reply

  return {
    reply: asked?.reply,
    isTranslating,
    async translate() {
      if (!words || isTranslating) return
      trackInRoom(room, ChatEvents.MESSAGE_TRANSLATE_CLICK)
      setError(null)
      setAsked({ words })
      try {
        const reply = await translateDialog(room.sessionId, words)
        if (latestWords.current !== words) return
        setAsked(reply && { words, reply })
        if (!reply) setError('untranslatable')
      } catch (error) {
        warnOfRoom('Translation failed', error)
        if (latestWords.current !== words) return
        setAsked(null)
        setError('translation')
      }
    },
  }
}
