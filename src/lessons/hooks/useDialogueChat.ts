import { useFeedbackSound } from '@/core/audio/useFeedbackSound'
import type { VocaDialogueChatItem } from '@/core/records/lesson'
import { useRun } from '@/core/useRun'
import { wait } from '@/core/wait'
import { dialogueStep, startDialogue } from '../model/dialogueChat'

/** One run through a dialogue card, with its clocks and sounds. */
export function useDialogueChat(item: VocaDialogueChatItem, onAnswerSelect: (answer: string | null) => void) {
  const { playFeedback } = useFeedbackSound()
  const { state: chat, send } = useRun({
    category: 'useDialogueChat',
    start: () => startDialogue(item),
    rule: dialogueStep,
    async carryOut(command) {
      if (command.type === 'playRight') void playFeedback(true)
      else if (command.type === 'report') onAnswerSelect(command.answer)
      else {
        await wait(command.after)
        send({ type: 'due', step: command.step })
      }
    },
  })
  return { chat, send }
}
