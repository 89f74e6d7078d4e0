import { buildEnv } from '@/core/buildEnv'
import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'
import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'
import { device } from '@/platform/device'
import { notifications } from '@/platform/notifications'
import { pushTokens } from '@/platform/pushTokens'

const CATEGORY = 'PushTokenService'

export type PushTokenResult = { token: string; error: null } | { token: null; error: string }

/** The token for calls that this run of the app has registered, and for whom. */
let callToken: { token: string; userId: string } | null = null

async function saveTokenToDatabase(token: string, userId: string): Promise<void> {
  const held = useAppStore.getState().userProfile
  if (held?.id === userId && held.expo_push_token === token) {
    LoggerService.info(CATEGORY, 'Token already saved to database')
    return
  }
  await SupabaseService.saveExpoPushToken(token, userId)
  LoggerService.info(CATEGORY, 'Token saved to database')
  const { userProfile, setUserProfile } = useAppStore.getState()
  if (userProfile?.id === userId) setUserProfile({ ...userProfile, expo_push_token: token })
}

async function registerAndroidFcmToken(userId: string): Promise<void> {
  try {
    const token = await pushTokens.device()
    if (!token || (callToken?.token === token && callToken.userId === userId)) return
    const { error } = await SupabaseService.getClient().rpc('upsert_episode_chat_voip_push_token', {
      p_token: token,
      p_platform: 'android',
      p_environment: 'production',
    })
    if (error) throw error
    callToken = { token, userId }
    LoggerService.info(CATEGORY, 'Android FCM token saved for call pushes')
  } catch (error) {
    LoggerService.warn(CATEGORY, 'Android FCM token registration failed', { error })
  }
}

async function clearVoipPushToken(token: string | null): Promise<void> {
  const { error } = await SupabaseService.getClient().rpc('clear_episode_chat_voip_push_token', {
    p_token: token,
  })
  if (error) LoggerService.warn(CATEGORY, 'Failed to clear VoIP token', { error: error.message })
}

function explain(failure: unknown): string {
  LoggerService.error(CATEGORY, 'Error registering push token', failure)
  const message = messageOf(failure, 'Unknown error')
  if (/Firebase|FCM/.test(message)) {
    LoggerService.error(
      CATEGORY,
      'Firebase not configured - this is expected in development. Push notifications will work in production builds.',
    )
    return 'Firebase not configured (expected in development)'
  }
  LoggerService.warn(CATEGORY, 'Registration failed', { message })
  return message
}

export const PushTokenService = {
  /** Tells the backend where the signed-in learner's messages and calls go. Asks for nothing; never fails. */
  async registerPushToken(userId: string): Promise<PushTokenResult> {
    try {
      if (!pushTokens.isSupported || !(await notifications.permission()).granted)
        return { token: null, error: 'Push notification permission not granted' }
      if (!buildEnv.pushProjectId) return { token: null, error: 'The push project id is not configured' }
      const token = await pushTokens.product(buildEnv.pushProjectId)
      LoggerService.info(CATEGORY, 'Got push token')
      await saveTokenToDatabase(token, userId)
      await notifications.prepareChannel()
      if (device.os === 'android') await registerAndroidFcmToken(userId)
      return { token, error: null }
    } catch (error) {
      return { token: null, error: explain(error) }
    }
  },

  /** The next learner of this device must not get this one's messages. Needs the session; never fails. */
  async clearPushToken(userId: string): Promise<void> {
    const token = callToken?.token ?? null
    callToken = null
    try {
      await Promise.all([SupabaseService.saveExpoPushToken(null, userId), clearVoipPushToken(token)])
      LoggerService.info(CATEGORY, 'Token cleared from database')
    } catch (error) {
      LoggerService.error(CATEGORY, 'Failed to clear token', error)
    }
  },
}
