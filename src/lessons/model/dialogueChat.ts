import type { VocaDialogueChatItem } from '@/core/records/lesson'
import type { Step } from '@/core/step'
import { getTypedPart } from './replyTyping'

const OPENING_LINE_MS = 850
const READY_MS = 320
const SEND_MS = 140
const TUTOR_ANSWER_MS = 900
const TUTOR_LAST_ANSWER_MS = 1400
const DEFAULT_FINAL_LINE = '좋아요!'

export type ReplyMode = 'writing' | 'speaking'

export type DialogueReply = {
  text: string
  romanization: string
  meaning: string
  /** What has to be typed of it; null when it can only be spoken. */
  typed: string | null
}

type TutorLine = { text: string; isCorrection?: boolean }

/** A chat with the tutor: some opening lines, then one or two replies that the tutor answers. */
export type DialogueChat = {
  openings: readonly string[]
  replies: readonly DialogueReply[]
  /** The tutor's answer to each reply. */
  reactions: readonly TutorLine[]
  /** The opening line below which the tutor posts a picture. */
  pictureAfter: number | null
  stage:
    | 'opening'
    /** It is nearly the learner's turn. */
    | 'waiting'
    | 'ready'
    /** The learner picks a way to reply. */
    | 'choosing'
    | 'writing'
    /** The typed reply is on its way. */
    | 'sending'
    | 'speaking'
    | 'tutorTyping'
    | 'done'
  revealed: number
  answered: number
  mode: ReplyMode
  hasChosenMode: boolean
  /** The reply has been spoken rightly; it is sent when the practice closes. */
  isSpoken: boolean
  /** Number of the latest delayed step; older ones no longer count. */
  step: number
}

export type DialogueEvent =
  | { type: 'due'; step: number }
  /** The learner touches the suggested reply or the message field. */
  | { type: 'reply' }
  /** Picks a way to reply and starts with it. */
  | { type: 'chooseMode'; mode: ReplyMode }
  /** Changes the way for the next reply. */
  | { type: 'switchMode'; mode: ReplyMode }
  | { type: 'send' }
  | { type: 'spoken' }
  | { type: 'closeSpeaking' }
  | { type: 'cantSpeak' }

export type DialogueCommand =
  | { type: 'later'; after: number; step: number }
  /** The lesson learns of the reply that ends the card; null takes an earlier one back. */
  | { type: 'report'; answer: string | null }
  | { type: 'playRight' }

type DialogueStep = Step<DialogueChat, DialogueCommand>

const stay = (chat: DialogueChat): DialogueStep => ({ state: chat, commands: [] })

function after(ms: number, chat: DialogueChat, commands: DialogueCommand[] = []): DialogueStep {
  const step = chat.step + 1
  return { state: { ...chat, step }, commands: [...commands, { type: 'later', after: ms, step }] }
}

export const getCurrentReply = (chat: DialogueChat): DialogueReply | null =>
  chat.replies[chat.answered] ?? null

function start(chat: DialogueChat, mode: ReplyMode): DialogueStep {
  const isTypable = getCurrentReply(chat)?.typed != null
  const stage = isTypable ? mode : 'speaking'
  return { state: { ...chat, stage, isSpoken: false }, commands: [{ type: 'report', answer: null }] }
}

/** The reply stands in the chat and the tutor answers it. */
function send(chat: DialogueChat): DialogueStep {
  const reply = getCurrentReply(chat)
  if (!reply) return stay(chat)
  const answered = chat.answered + 1
  const isLast = answered === chat.replies.length
  return after(
    answered > 1 ? TUTOR_LAST_ANSWER_MS : TUTOR_ANSWER_MS,
    { ...chat, stage: 'tutorTyping', answered, isSpoken: false },
    [{ type: 'report', answer: isLast ? reply.text : null }],
  )
}

function comeDue(chat: DialogueChat): DialogueStep {
  switch (chat.stage) {
    case 'opening': {
      const revealed = chat.revealed + 1
      return revealed < chat.openings.length
        ? after(OPENING_LINE_MS, { ...chat, revealed })
        : after(READY_MS, { ...chat, revealed, stage: 'waiting' })
    }
    case 'waiting':
      return stay({ ...chat, stage: 'ready' })
    case 'sending':
      return send(chat)
    case 'tutorTyping':
      return getCurrentReply(chat)
        ? after(READY_MS, { ...chat, stage: 'waiting' })
        : stay({ ...chat, stage: 'done' })
    default:
      return stay(chat)
  }
}

export function dialogueStep(chat: DialogueChat, event: DialogueEvent): DialogueStep {
  const { stage } = chat
  switch (event.type) {
    case 'due':
      return event.step === chat.step ? comeDue(chat) : stay(chat)
    case 'reply': {
      if (stage !== 'ready') return stay(chat)
      const needsChoice = !chat.hasChosenMode && getCurrentReply(chat)?.typed != null
      return needsChoice ? stay({ ...chat, stage: 'choosing' }) : start(chat, chat.mode)
    }
    case 'chooseMode':
      return stage === 'choosing'
        ? start({ ...chat, mode: event.mode, hasChosenMode: true }, event.mode)
        : stay(chat)
    case 'switchMode': {
      if (event.mode === chat.mode) return stay(chat)
      const switched: DialogueChat = { ...chat, mode: event.mode, hasChosenMode: true }
      return stay(stage === 'writing' ? { ...switched, stage: 'ready' } : switched)
    }
    case 'send':
      return stage === 'writing'
        ? after(SEND_MS, { ...chat, stage: 'sending' }, [{ type: 'playRight' }])
        : stay(chat)
    case 'spoken':
      return stay(stage === 'speaking' ? { ...chat, isSpoken: true } : chat)
    case 'closeSpeaking':
      if (stage !== 'speaking') return stay(chat)
      return chat.isSpoken ? send(chat) : stay({ ...chat, stage: 'ready' })
    case 'cantSpeak': {
      if (stage !== 'speaking' && stage !== 'ready') return stay(chat)
      // Whoever can't speak writes; what can't be written either is sent for them.
      return getCurrentReply(chat)?.typed == null
        ? send(chat)
        : start({ ...chat, mode: 'writing', hasChosenMode: true }, 'writing')
    }
  }
}

const describeReply = (text: string, romanization = '', meaning = ''): DialogueReply => ({
  text,
  romanization,
  meaning,
  typed: getTypedPart(text),
})

export function startDialogue(item: VocaDialogueChatItem): DialogueStep {
  const openings = item.aiMessages ?? []
  const targetReply = item.targetReply.normalize('NFC').trim()
  const followUp = item.followUpTargetReply?.normalize('NFC').trim()
  const reply = describeReply(targetReply, item.romanization, item.meaning)
  const isExpected = item.targetReply === item.answer
  const chat: DialogueChat = {
    openings,
    replies: followUp
      ? [
          reply,
          describeReply(
            followUp,
            item.followUpRomanization || item.romanization,
            item.followUpMeaning || item.meaning,
          ),
        ]
      : [reply],
    reactions: followUp
      ? [{ text: item.nextHook }, { text: item.finalHook || DEFAULT_FINAL_LINE }]
      : [isExpected ? { text: item.nextHook } : { text: targetReply, isCorrection: true }],
    pictureAfter: item.sceneImage ? (item.sceneImageAfterAiMessageIndex ?? 0) : null,
    stage: openings.length > 0 ? 'opening' : 'waiting',
    revealed: 0,
    answered: 0,
    mode: 'writing',
    hasChosenMode: false,
    isSpoken: false,
    step: 0,
  }
  return after(openings.length > 0 ? OPENING_LINE_MS : READY_MS, chat)
}

export type ChatRow = { id: string } & (
  | { kind: 'tutor'; text: string; withAvatar: boolean; isCorrection: boolean }
  | { kind: 'picture' }
  | { kind: 'typing'; withAvatar: boolean }
  | { kind: 'learner'; text: string }
  /** The reply that the learner may give now. */
  | { kind: 'suggestion'; text: string }
)

/** Everything that stands in the chat, from top to bottom. */
export function getChatRows(chat: DialogueChat): ChatRow[] {
  const rows: ChatRow[] = []
  for (const [place, text] of chat.openings.slice(0, chat.revealed).entries()) {
    rows.push({ id: `opening-${place}`, kind: 'tutor', text, withAvatar: place === 0, isCorrection: false })
    if (place === chat.pictureAfter) rows.push({ id: 'picture', kind: 'picture' })
  }
  if (chat.stage === 'opening') rows.push({ id: 'typing', kind: 'typing', withAvatar: chat.revealed === 0 })
  for (const [place, { text }] of chat.replies.slice(0, chat.answered).entries()) {
    rows.push({ id: `reply-${place}`, kind: 'learner', text })
    const reaction = chat.reactions[place]
    if (chat.stage === 'tutorTyping' && place === chat.answered - 1)
      rows.push({ id: `typing-${place}`, kind: 'typing', withAvatar: true })
    else if (reaction?.text)
      rows.push({
        id: `reaction-${place}`,
        kind: 'tutor',
        text: reaction.text,
        withAvatar: true,
        isCorrection: reaction.isCorrection === true,
      })
  }
  const reply = getCurrentReply(chat)
  if (reply && chat.stage === 'ready')
    rows.push({ id: `suggestion-${chat.answered}`, kind: 'suggestion', text: reply.text })
  return rows
}
