/** Whether a finished scene opens chats. The chat tab doesn't depend on it. */
export const CHARACTER_CHAT_ENABLED: boolean = false

export const isCharacterChatEnabled = () => CHARACTER_CHAT_ENABLED

export const CharacterChatAvailabilityService = {
  /** No scene has a chat of its own: chats are open from the start, or opened by an episode. */
  async activateChatsForCompletedScene(_scene: {
    userId: string
    completedSceneId: string
  }): Promise<void> {},
}
