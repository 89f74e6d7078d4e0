/** Whose room it is. */
export type Room = {
  userId: string
  sessionId: string
  characterId: string
  characterKey: string
  chatName: string
  source: 'episode_chat' | 'scene_chat'
}

export const trackingPropertiesOf = ({ sessionId, characterKey, source }: Room) => ({
  $screen_name: 'ChatRoom',
  session_id: sessionId,
  character_key: characterKey,
  chat_source: source,
})
