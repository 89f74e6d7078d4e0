import type { SceneChatSessionState } from './types'

/** A chat counts as unread until this holds. */
export const hasStartedSceneChat = (state: SceneChatSessionState | null | undefined): boolean =>
  !!state &&
  (!!state.openedAt || state.turnCount > 0 || state.transcriptPayload.length > 0 || !!state.completedAt)
