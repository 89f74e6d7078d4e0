import { useIsFocused } from 'expo-router'
import { useCallback, useEffect, useLayoutEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ChatEvents } from '@/core/analyticsEvents'
import { useLearningPlaybackSettings } from '@/core/learningPlaybackSettings'
import { useLatestRef } from '@/core/useLatestRef'
import { NotificationService } from '@/notifications/notificationService'
import { confirmDialog } from '@/platform/dialog'
import { type ChatError, canReply } from '../model/conversation'
import type { Room } from '../model/room'
import { trackInRoom } from '../services/trackInRoom'
import { warnOfRoom } from '../services/warnOfRoom'
import { useConversation } from './useConversation'
import { useNotificationGate } from './useNotificationGate'
import { useReplyPractice } from './useReplyPractice'
import { useSpokenLines } from './useSpokenLines'
import { useTranslationHelp } from './useTranslationHelp'

const PREPARING_TOAST_MS = 1800

/** Everything that happens in a room, but for calls and the way out. */
export function useChatRoom(room: Room) {
  const { t } = useTranslation('common')
  const isFocused = useIsFocused()
  const { state, dispatch, send } = useConversation(room)
  const { runtime } = state
  const setError = (error: ChatError | null) => dispatch({ type: 'error', error })
  const gate = useNotificationGate()
  const practice = useReplyPractice(room, send)
  const translation = useTranslationHelp(room, state.draft, setError)
  const { showRoman, toggleShowRoman } = useLearningPlaybackSettings()
  const isSilenced = !isFocused || practice.practice?.mode === 'speaking'
  const { speak, loadingText } = useSpokenLines(room.characterKey, isSilenced, () => setError('audio'))
  const mayReply = canReply(state)

  const [isPreparing, setPreparing] = useState(false)
  useEffect(() => {
    if (!isPreparing) return
    const timer = setTimeout(() => setPreparing(false), PREPARING_TOAST_MS)
    return () => clearTimeout(timer)
  }, [isPreparing])

  const suggestionCount = mayReply ? (runtime?.suggestions.length ?? 0) : 0
  useEffect(() => {
    if (suggestionCount > 0)
      trackInRoom(room, ChatEvents.AI_SUGGESTIONS_SHOWN, { suggestion_count: suggestionCount })
  }, [room, suggestionCount])

  // The system's question may be answered late, when the card it was asked for has gone.
  const latestSceneId = useLatestRef(runtime?.sceneId)
  const pass = (kind: 'permission' | 'reminder') => {
    if (latestSceneId.current === runtime?.sceneId) send({ kind, ko: '' })
  }

  // The character asks for what is allowed already: the chat goes on without the question. After a failure the
  // learner does, or a backend in trouble would be asked without end.
  const isAnswered =
    state.phase === 'waiting' &&
    state.error === null &&
    runtime?.pendingInteraction?.type === 'permission' &&
    gate.isAllowed
  const passAnswered = useLatestRef(() => pass('permission'))
  useLayoutEffect(() => {
    if (isAnswered) passAnswered.current()
  }, [isAnswered, passAnswered])

  const remind = async (defaultAt?: string) => {
    if (!(await gate.request()))
      return void confirmDialog({ title: t('chat.permission.title'), text: t('chat.permission.description') })
    const { sessionId, characterKey, chatName } = room
    const seconds = (Date.parse(defaultAt ?? '') - Date.now()) / 1000
    try {
      await NotificationService.cancelAllChatNudges()
      const id = await NotificationService.scheduleChatReminder({
        sessionId,
        characterKey,
        chatTitle: chatName,
        delaySeconds: Number.isNaN(seconds) ? undefined : seconds,
      })
      // Only one reminder of all chats may be pending.
      if (id) pass('reminder')
      else setError('reminder')
    } catch (error) {
      warnOfRoom('Failed to schedule a reminder', error)
      setError('reminder')
    }
  }

  return {
    state,
    mayReply,
    isFocused,
    isPreparing,
    showRoman,
    loadingText,
    gate,
    practice,
    translation,
    track: (event: string) => trackInRoom(room, event),
    retry: () => dispatch({ type: 'open' }),
    dismissError: () => setError(null),
    setDraft: (text: string) => dispatch({ type: 'typed', text }),
    sendText(line: { ko: string; romanization?: string; translation?: string }) {
      if (!line.ko) return
      // A scripted chat has nobody to answer free text.
      if (room.source === 'episode_chat') setPreparing(true)
      else send({ kind: 'text', ko: line.ko, romanization: line.romanization, translation: line.translation })
    },
    speak: useCallback(
      (text: string) => {
        trackInRoom(room, ChatEvents.MESSAGE_TTS_CLICK)
        void speak(text)
      },
      [room, speak],
    ),
    toggleRoman() {
      trackInRoom(room, ChatEvents.MESSAGE_ROMAN_TOGGLE, { show_roman: !showRoman })
      toggleShowRoman()
    },
    cards: {
      onChoose: practice.pick,
      onClozeHint: () => trackInRoom(room, ChatEvents.CLOZE_HINT_REVEAL),
      onClozeDone: (ko: string) => send({ kind: 'cloze', ko }),
      onAllow: () => void gate.request().then(() => pass('permission')),
      onRemind: (defaultAt?: string) => void remind(defaultAt),
      onPass: pass,
    },
  }
}

export type ChatRoomController = ReturnType<typeof useChatRoom>
