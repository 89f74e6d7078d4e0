import { hasStartedSceneChat } from '../hasStartedSceneChat'
import type { CharacterChat, SceneChatEntrypoint, SceneChatSessionState } from '../types'

type ChatProgress = {
  states: SceneChatSessionState[]
  completedEpisodeIds: string[]
  lockedCharacterIds: string[]
}

const toCharacterChat = (entrypoint: SceneChatEntrypoint, language = 'en'): CharacterChat => ({
  sessionId: entrypoint.id,
  callSessionId: entrypoint.callPracticeSessionId,
  characterKey: entrypoint.character.key,
  characterName: entrypoint.character.romanName,
  section: entrypoint.availabilityType === 'always_available' ? 'characters' : 'stories',
  dramaEpisodeId: entrypoint.dramaEpisodeId,
  previewText: entrypoint.previewTextI18n?.[language] || entrypoint.previewText,
  displayOrder: entrypoint.displayOrder,
  unreadCount: 0,
  isLocked: false,
})

/**
 * One chat for each character in each section: the latest that is open to the learner, or else the first, locked.
 * Whoever is still locked writes to the learner on the day of the unlock. `entrypoints` come in display order.
 */
export function buildChatLists(
  entrypoints: SceneChatEntrypoint[],
  { states, completedEpisodeIds, lockedCharacterIds }: ChatProgress,
  language?: string,
): { activeChats: CharacterChat[]; lockedChats: CharacterChat[] } {
  const started = new Set(states.filter(hasStartedSceneChat).map((state) => state.entrypointId))
  const places = new Map<string, CharacterChat>()
  for (const entrypoint of entrypoints) {
    const chat = toCharacterChat(entrypoint, language)
    const place = `${chat.section} ${entrypoint.characterId}`
    const isStarted = started.has(entrypoint.id)
    const isAvailable =
      isStarted ||
      (chat.section === 'characters'
        ? !lockedCharacterIds.includes(entrypoint.characterId)
        : completedEpisodeIds.some((id) => id === entrypoint.dramaEpisodeId))
    if (isAvailable) places.set(place, { ...chat, unreadCount: isStarted ? 0 : 1 })
    else if (!places.has(place)) places.set(place, { ...chat, isLocked: true })
  }
  const chats = [...places.values()].sort((a, b) => a.displayOrder - b.displayOrder)
  return {
    activeChats: chats.filter((chat) => !chat.isLocked),
    lockedChats: chats.filter((chat) => chat.isLocked),
  }
}
