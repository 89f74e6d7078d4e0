export type ChatRoomCallValues = {
  /** The chat's own id. */
  sessionId: string
  /** The call practice session, or the chat's id where it has none. */
  callSessionId: string
  offersCalls: boolean
  characterKey: string
  chatName: string
  /** Null until the conversation has loaded. */
  runtime: { sessionId: string; chatTitle: string } | null
  cameFromCall: boolean
  autoStartCall: boolean
  onAutoStartCallConsumed?: () => void
  /** The learner has been asked for notifications: the room looks at the permission again. */
  onPermissionAsked: () => void
}
