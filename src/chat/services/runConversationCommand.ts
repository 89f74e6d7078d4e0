import { ChatEvents, SceneChatEvents } from '@/core/analyticsEvents'
import { NotificationService } from '@/notifications/notificationService'
import type { ConversationCommand, ConversationEvent } from '../model/conversation'
import type { Room } from '../model/room'
import type { Turn } from '../model/runtime'
import { SceneChatContentService } from '../sceneChatContentService'
import { generateReplySuggestions, openSceneChat, sendSceneChatTurn } from './chatFunctions'
import { refreshChatLists } from './refreshChatLists'
import { trackInRoom } from './trackInRoom'
import { warnOfRoom } from './warnOfRoom'

const REPLY_EVENTS: Partial<Record<Turn['kind'], string>> = {
  text: ChatEvents.FREE_TALK_MESSAGE_SUBMIT,
  suggestion: ChatEvents.SUGGESTED_REPLY_SUBMIT,
  cloze: ChatEvents.SUGGESTED_REPLY_SUBMIT,
  writing: ChatEvents.WRITING_REPLY_SUBMIT,
}

async function send(
  room: Room,
  { era, turn, sceneId }: Extract<ConversationCommand, { type: 'send' }>,
): Promise<ConversationEvent> {
  const details = { scene_id: sceneId ?? null, reply_kind: turn.kind }
  const replyEvent = REPLY_EVENTS[turn.kind]
  if (replyEvent)
    for (const event of [ChatEvents.USER_REPLY_SEND, replyEvent]) trackInRoom(room, event, details)
  trackInRoom(room, SceneChatEvents.TURN_SUBMIT, details)
  void NotificationService.cancelChatNudges(room.sessionId)
  try {
    const runtime = await sendSceneChatTurn(room.sessionId, turn, sceneId)
    trackInRoom(room, SceneChatEvents.TURN_SUCCESS, details)
    return { type: 'answered', era, runtime }
  } catch (error) {
    warnOfRoom('Failed to send a turn', error)
    trackInRoom(room, SceneChatEvents.TURN_ERROR, details)
    return { type: 'turnFailed', era }
  }
}

/** Carries a command out, and tells what came of it. Never fails. */
export async function runConversationCommand(
  room: Room,
  command: ConversationCommand,
): Promise<ConversationEvent | undefined> {
  const { userId, sessionId, characterId, characterKey, chatName } = room
  try {
    switch (command.type) {
      case 'open':
        return { type: 'opened', era: command.era, ...(await openSceneChat(userId, sessionId)) }
      case 'send':
        return await send(room, command)
      case 'suggest':
        return {
          type: 'suggested',
          era: command.era,
          suggestions: await generateReplySuggestions(command.runtime),
        }
      case 'scheduleNudge':
        await NotificationService.scheduleChatNudges({ sessionId, characterName: chatName, characterKey })
        return
      case 'cancelNotifications':
        await NotificationService.cancelChatNotifications(sessionId)
        return
      case 'noteOpened':
        trackInRoom(room, ChatEvents.SESSION_OPEN)
        SceneChatContentService.noteOpened(userId, { id: sessionId, characterId })
        await refreshChatLists(userId)
        return
      case 'noteProgress': {
        const { before, after } = command
        const scenes = { from_scene_id: before.sceneId ?? null, to_scene_id: after.sceneId ?? null }
        if (before.sceneId !== after.sceneId) trackInRoom(room, SceneChatEvents.SCENE_TRANSITION, scenes)
        if (after.isCompleted && !before.isCompleted) trackInRoom(room, ChatEvents.SESSION_COMPLETE)
        return
      }
    }
  } catch (error) {
    warnOfRoom(`The conversation's step "${command.type}" failed`, error)
    return command.type === 'open' ? { type: 'openFailed', era: command.era } : undefined
  }
}
