import { outbox } from '@/core/outbox'
import { SupabaseService } from '@/core/supabaseService'

const REQUEST_STEP = 'character_requested'

/** What the learner says about the character they would like to chat with; any of it may be empty. */
export type CharacterRequest = Record<'name' | 'appearance' | 'relationship' | 'greeting', string>

// Loaded at start-up, so that what an earlier run left behind is sent as well.
outbox.register<CharacterRequest, void>(REQUEST_STEP, {
  send: async ([entry]) => {
    const { userId, record, payload } = entry!
    const { error } = await SupabaseService.getClient()
      .from('character_requests')
      .insert({ ...payload, user_id: userId, id: record })
    if (error) throw error
  },
})

/** The request is on the device when this returns, and stays until the backend has it. */
export function requestCharacter(userId: string, request: CharacterRequest): void {
  const record = `${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 10)}`
  outbox.add<CharacterRequest>({ kind: REQUEST_STEP, userId, record, payload: request })
}
