import { useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { ChatEvents } from '@/core/analyticsEvents'
import type { Room } from '../model/room'
import type { ReplySuggestion, Turn } from '../model/runtime'
import { trackInRoom } from '../services/trackInRoom'

export type PracticeMode = 'writing' | 'speaking'

type Practice = {
  reply: ReplySuggestion
  /** Null while the learner is asked for it. */
  mode: PracticeMode | null
  /** A translation of the learner's own words counts as their text. */
  kind: 'suggestion' | 'text'
}

/** A suggested reply is written or spoken before it is sent. Each practice sends once at most. */
export function useReplyPractice(room: Room, send: (turn: Omit<Turn, 'id'>) => void) {
  const [mode, setMode] = useState<PracticeMode | null>(null)
  const [practice, setPractice] = useState<Practice | null>(null)
  const outcome = useRef<'open' | 'spoken' | 'sent'>('open')

  const begin = (next: Practice) => {
    Keyboard.dismiss()
    outcome.current = 'open'
    setPractice(next)
    if (next.mode === 'speaking') trackInRoom(room, ChatEvents.SPEAKING_PRACTICE_START)
  }
  const submit = (how: Partial<Turn> = {}) => {
    if (!practice || outcome.current === 'sent') return
    outcome.current = 'sent'
    const { ko, romanization, translation } = practice.reply
    send({ kind: practice.kind, ko, romanization, translation, ...how })
  }
  const close = () => {
    if (outcome.current === 'spoken') submit()
    setPractice(null)
  }

  return {
    mode,
    practice,
    pick: (reply: ReplySuggestion) => begin({ reply, mode, kind: 'suggestion' }),
    speakTranslation: (reply: ReplySuggestion) => begin({ reply, mode: 'speaking', kind: 'text' }),
    chooseMode(chosen: PracticeMode) {
      setMode(chosen)
      if (practice && practice.mode !== chosen && outcome.current === 'open')
        begin({ ...practice, mode: chosen })
    },
    close,
    onSpoken({ isCorrect }: { isCorrect: boolean }) {
      if (isCorrect && outcome.current === 'open') outcome.current = 'spoken'
    },
    skipSpeaking() {
      submit()
      close()
    },
    sendWritten: (isCorrectWriting: boolean) => submit({ kind: 'writing', isCorrectWriting }),
  }
}
