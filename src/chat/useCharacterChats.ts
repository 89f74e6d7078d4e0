export interface CharacterChat {
  sessionId: string
  /** Messages that the learner has not read. */
  unreadCount: number
}

interface CharacterChats {
  activeChats: CharacterChat[]
  lockedChats: CharacterChat[]
  hasUnreadChat: boolean
  isLoading: boolean
  error: unknown
}

const none: CharacterChats = {
  activeChats: [],
  lockedChats: [],
  hasUnreadChat: false,
  isLoading: false,
  error: null,
}

/** The learner's chats. There are none yet. */
export const useCharacterChats = (): CharacterChats => none
