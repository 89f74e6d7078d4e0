import { useCallback, useEffect, useRef, useState } from 'react'
import { useFeedbackSound } from '@/core/audio/useFeedbackSound'
import type { VocaDialogueChatItem } from '@/core/records/lesson'
import { useLatestRef } from '@/core/useLatestRef'
import {
  type DialogueChat,
  type DialogueEvent,
  type DialogueStep,
  dialogueStep,
  startDialogue,
} from '../model/dialogueChat'

/** One run through a dialogue card, with its clocks and sounds. */
export function useDialogueChat(
  item: VocaDialogueChatItem,
  onAnswerSelect: (answer: string | null) => void,
): { chat: DialogueChat; send: (event: DialogueEvent) => void } {
  const { playFeedback } = useFeedbackSound()
  const outside = useLatestRef({ playFeedback, onAnswerSelect })
  const [first] = useState(() => startDialogue(item))
  const [chat, setChat] = useState(first.chat)
  const latest = useRef(first.chat)
  const timer = useRef<ReturnType<typeof setTimeout> | undefined>(undefined)

  const carryOut = useCallback(
    ({ commands }: DialogueStep, send: (event: DialogueEvent) => void) => {
      for (const command of commands) {
        if (command.do === 'playRight') void outside.current.playFeedback(true)
        else if (command.do === 'report') outside.current.onAnswerSelect(command.answer)
        else {
          clearTimeout(timer.current)
          timer.current = setTimeout(() => send({ type: 'due', step: command.step }), command.after)
        }
      }
    },
    [outside],
  )
  const send = useCallback(
    (event: DialogueEvent) => {
      const step = dialogueStep(latest.current, event)
      latest.current = step.chat
      setChat(step.chat)
      carryOut(step, send)
    },
    [carryOut],
  )
  useEffect(() => {
    carryOut(first, send)
    return () => clearTimeout(timer.current)
  }, [first, carryOut, send])

  return { chat, send }
}
