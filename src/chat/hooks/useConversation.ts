import { onlineManager } from '@tanstack/react-query'
import { useCallback, useEffect, useRef, useState } from 'react'
import { useLatestRef } from '@/core/useLatestRef'
import { appState } from '@/platform/appState'
import { type ConversationEvent, startConversation, stepConversation, typingMs } from '../model/conversation'
import type { Room } from '../model/room'
import type { Turn } from '../model/runtime'
import { runConversationCommand } from '../services/runConversationCommand'
import { runtimeCache } from '../services/runtimeCache'

const newTurnId = () => `${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 10)}`

/** Runs the conversation of one room. What answers after the room has gone is dropped: the next opening reads it. */
export function useConversation(room: Room) {
  const latestRoom = useLatestRef(room)
  const [cache] = useState(() => runtimeCache(room.userId, room.sessionId))
  const [state, setState] = useState(() => startConversation(cache.read()))
  const current = useRef(state)
  const isOpen = useRef(false)

  const dispatch = useCallback(
    function dispatch(event: ConversationEvent) {
      if (!isOpen.current) return
      const before = current.current
      const { state: after, commands } = stepConversation(before, event)
      current.current = after
      setState(after)
      if (after.runtime && (after.runtime !== before.runtime || after.turn !== before.turn))
        cache.write(after.runtime, after.turn === before.turn ? undefined : after.turn)
      for (const command of commands)
        void runConversationCommand(latestRoom.current, command).then((result) => result && dispatch(result))
    },
    [cache, latestRoom],
  )

  useEffect(() => {
    isOpen.current = true
    const open = () => dispatch({ type: 'open' })
    open()
    // Another device may have gone on meanwhile, or a turn has arrived that seemed lost.
    const stops = [
      appState.on((name) => name === 'active' && open()),
      onlineManager.subscribe((isOnline) => isOnline && open()),
    ]
    return () => {
      isOpen.current = false
      for (const stop of stops) stop()
    }
  }, [dispatch])

  const typed = state.phase === 'revealing' ? state.runtime?.messages[state.shown] : undefined
  const [messageId, ms] = typed ? [typed.id, typingMs(typed)] : []
  useEffect(() => {
    if (messageId === undefined) return
    const timer = setTimeout(() => dispatch({ type: 'revealed', messageId }), ms)
    return () => clearTimeout(timer)
  }, [messageId, ms, dispatch])

  const send = useCallback(
    (turn: Omit<Turn, 'id'>) => dispatch({ type: 'send', turn: { ...turn, id: newTurnId() } }),
    [dispatch],
  )
  return { state, dispatch, send }
}
