export type SceneChatEntrypoint = {
  id: string
  characterId: string
  bundleId: string
  bundleSlug: string
  initialSceneId: string
  availabilityType: 'always_available' | 'episode_completed'
  dramaEpisodeId: string | null
  callPracticeSessionId: string | null
  displayOrder: number
  /** May hold `{{name}}` for the learner's name. */
  previewText: string
  previewTextI18n?: Record<string, string>
  character: { key: string; romanName: string }
}

export type SceneChatSessionState = {
  id: string
  userId: string
  entrypointId: string
  characterId: string
  openedAt: string | null
  turnCount: number
  /** In lists no more than its beginning. */
  transcriptPayload: unknown[]
  completedAt: string | null
}

export type ChatSection = 'characters' | 'stories'

export type CharacterChat = {
  /** The entrypoint's id. */
  sessionId: string
  callSessionId: string | null
  characterKey: string
  characterName: string
  section: ChatSection
  /** The episode that opens it. */
  dramaEpisodeId: string | null
  previewText: string
  displayOrder: number
  /** 1 until the chat has been opened. */
  unreadCount: number
  isLocked: boolean
}
