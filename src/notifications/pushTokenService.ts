import { LoggerService } from '@/core/loggerService'
import { SupabaseService } from '@/core/supabaseService'

const CATEGORY = 'PushTokenService'

async function clearCallToken(): Promise<void> {
  // No token of this device is registered for calls, which the backend is told as null.
  const { error } = await SupabaseService.getClient().rpc('clear_episode_chat_voip_push_token', {
    p_token: null,
  })
  if (error) LoggerService.warn(CATEGORY, 'Failed to clear VoIP token', { error: error.message })
}

export const PushTokenService = {
  /** The next learner of this device must not get this one's messages. Needs the session; never fails. */
  async clearPushToken(userId: string): Promise<void> {
    try {
      await SupabaseService.saveExpoPushToken(null, userId)
      await clearCallToken()
      LoggerService.info(CATEGORY, 'Token cleared from database')
    } catch (error) {
      LoggerService.error(CATEGORY, 'Failed to clear token', error)
    }
  },
}
