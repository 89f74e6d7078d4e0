import type { ReactNode } from 'react'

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

export type ChatRoomCalls = {
  /** Stand in a row at the right end of the room's dark header. */
  headerButtons: ReactNode
  /** Drawn last, in a view that fills the room. */
  overlays: ReactNode
}

/** What calls add to a chat room. There is nothing yet. */
export const useChatRoomCalls = (_room: ChatRoomCallValues): ChatRoomCalls => ({
  headerButtons: null,
  overlays: null,
})
