import type { VocaDialogueChatItem } from '@/core/records/lesson'
import {
  type DialogueCommand,
  type DialogueEvent,
  dialogueStep,
  getChatRows,
  getCurrentReply,
  startDialogue,
} from './dialogueChat'

const card: VocaDialogueChatItem = {
  screenType: 'Voca_dialogue_chat',
  aiMessages: ['아침이에요.', '커피 좋아해요?'],
  targetReply: '네, 좋아해요!',
  answer: '네, 좋아해요!',
  nextHook: '배고파요.',
}
const longCard: VocaDialogueChatItem = { ...card, followUpTargetReply: '케이크 먹어요' }

/** Plays a chat; time passes only when asked for. */
function open(item: VocaDialogueChatItem) {
  let { state: chat, commands } = startDialogue(item)
  const reports: (string | null)[] = []
  let due: (DialogueCommand & { type: 'later' }) | null = null
  let now = 0
  const take = (list: DialogueCommand[]) => {
    for (const command of list) {
      if (command.type === 'later') due = command
      if (command.type === 'report') reports.push(command.answer)
    }
  }
  const send = (event: DialogueEvent) => {
    ;({ state: chat, commands } = dialogueStep(chat, event))
    take(commands)
  }
  take(commands)
  return {
    reports,
    send,
    get chat() {
      return chat
    },
    get now() {
      return now
    },
    get lines() {
      return getChatRows(chat).map((row) => `${row.kind}${'text' in row ? ` ${row.text}` : ''}`)
    },
    /** Lets everything happen that happens without the learner. */
    rest() {
      while (due) {
        const { after, step } = due
        due = null
        now += after
        send({ type: 'due', step })
      }
    },
  }
}

test('a chat of two replies, the first one typed and the second one spoken', () => {
  const dialogue = open({ ...longCard, sceneImage: 1 })
  expect(dialogue.lines).toEqual(['typing'])
  dialogue.rest()
  expect(dialogue.now).toBe(850 + 850 + 320)
  expect(dialogue.lines).toEqual([
    'tutor 아침이에요.',
    'picture',
    'tutor 커피 좋아해요?',
    'suggestion 네, 좋아해요!',
  ])
  dialogue.send({ type: 'reply' })
  expect(dialogue.chat.stage).toBe('choosing')
  dialogue.send({ type: 'chooseMode', mode: 'writing' })
  dialogue.send({ type: 'send' })
  dialogue.send({ type: 'send' })
  dialogue.rest()
  expect(dialogue.lines.slice(3)).toEqual([
    'learner 네, 좋아해요!',
    'tutor 배고파요.',
    'suggestion 케이크 먹어요',
  ])
  dialogue.send({ type: 'switchMode', mode: 'speaking' })
  dialogue.send({ type: 'reply' })
  expect(dialogue.chat.stage).toBe('speaking')
  dialogue.send({ type: 'spoken' })
  dialogue.send({ type: 'spoken' })
  dialogue.send({ type: 'closeSpeaking' })
  dialogue.send({ type: 'closeSpeaking' })
  expect(dialogue.lines.slice(5)).toEqual(['learner 케이크 먹어요', 'typing'])
  dialogue.rest()
  expect(dialogue.lines.slice(5)).toEqual(['learner 케이크 먹어요', 'tutor 좋아요!'])
  expect(dialogue.chat.stage).toBe('done')
  // The lesson hears of the last reply only.
  expect(dialogue.reports).toEqual([null, null, null, '케이크 먹어요'])
})

test('a reply other than the expected one is repeated by the tutor', () => {
  const dialogue = open({ ...card, aiMessages: [], answer: '아니요' })
  dialogue.rest()
  expect(dialogue.now).toBe(320)
  dialogue.send({ type: 'reply' })
  dialogue.send({ type: 'chooseMode', mode: 'writing' })
  dialogue.send({ type: 'send' })
  dialogue.rest()
  expect(getChatRows(dialogue.chat).at(-1)).toMatchObject({ text: '네, 좋아해요!', isCorrection: true })
  expect(dialogue.chat.stage).toBe('done')
})

test('a practice that is closed without success, or a change of mind, leaves the reply ready', () => {
  const dialogue = open(card)
  dialogue.rest()
  dialogue.send({ type: 'reply' })
  dialogue.send({ type: 'chooseMode', mode: 'speaking' })
  dialogue.send({ type: 'closeSpeaking' })
  expect(dialogue.chat.stage).toBe('ready')
  dialogue.send({ type: 'reply' })
  dialogue.send({ type: 'cantSpeak' })
  expect(dialogue.chat).toMatchObject({ stage: 'writing', mode: 'writing' })
  dialogue.send({ type: 'switchMode', mode: 'speaking' })
  expect(dialogue.chat).toMatchObject({ stage: 'ready', answered: 0 })
})

test('a reply that the keyboard has no letters for is spoken, or sent for whoever can’t speak', () => {
  const dialogue = open({ ...card, targetReply: 'KTX 타요', answer: 'KTX 타요' })
  dialogue.rest()
  expect(getCurrentReply(dialogue.chat)?.typed).toBeNull()
  dialogue.send({ type: 'reply' })
  expect(dialogue.chat.stage).toBe('speaking')
  dialogue.send({ type: 'cantSpeak' })
  dialogue.rest()
  expect(dialogue.chat.stage).toBe('done')
  expect(dialogue.reports.at(-1)).toBe('KTX 타요')
})

test('a step that has been overtaken does nothing', () => {
  const dialogue = open(card)
  const stale = dialogue.chat.step
  dialogue.rest()
  const { chat } = dialogue
  dialogue.send({ type: 'due', step: stale })
  expect(dialogue.chat).toBe(chat)
})
