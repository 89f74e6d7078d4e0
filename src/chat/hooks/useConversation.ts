import { onlineManager } from '@tanstack/react-query'
import { useCallback, useEffect, useState } from 'react'
import { step } from '@/core/step'
import { useRun } from '@/core/useRun'
import { appState } from '@/platform/appState'
import { startConversation, stepConversation, typingMs } from '../model/conversation'
import type { Room } from '../model/room'
import type { Turn } from '../model/runtime'
import { runConversationCommand } from '../services/runConversationCommand'
import { runtimeCache } from '../services/runtimeCache'

const newTurnId = () => `${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 10)}`

/** Runs the conversation of one room. What answers after the room has gone is dropped: the next opening reads it. */
export function useConversation(room: Room) {
  const [cache] = useState(() => runtimeCache(room.userId, room.sessionId))
  const { state, send: dispatch } = useRun({
    category: 'ChatRoomScreen',
    start: () => step(startConversation(cache.read())),
    rule: stepConversation,
    async carryOut(command) {
      const event = await runConversationCommand(room, command)
      if (event) dispatch(event)
    },
    onStep(after, before) {
      if (after.runtime && (after.runtime !== before.runtime || after.turn !== before.turn))
        cache.write(after.runtime, after.turn === before.turn ? undefined : after.turn)
    },
  })

  useEffect(() => {
    const open = () => dispatch({ type: 'open' })
    open()
    // Another device may have gone on meanwhile, or a turn has arrived that seemed lost.
    const stops = [
      appState.on((name) => name === 'active' && open()),
      onlineManager.subscribe((isOnline) => isOnline && open()),
    ]
    return () => {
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
