import { shouldDisableNonDeterministicUi } from '@/core/buildEnv'
import { createTurns } from '@/core/createTurns'
import { LoggerService } from '@/core/loggerService'
import { AuthStateManager } from '@/learner/authStateManager'
import { registerSignInHandlers } from '@/learner/signInHandlers'
import { appState } from '@/platform/appState'
import { openStore } from '@/platform/keyValueStore'
import { NotificationService } from './notificationService'
import { PushTokenService } from './pushTokenService'
import { trackPermissionStatus } from './trackPermissionStatus'

const CATEGORY = 'useNotifications'
/** Whose notifications the device holds. It is stored, since a session can also end while the app is closed. */
const OWNER_KEY = 'owner_user_id'

async function refreshPushToken(userId: string): Promise<void> {
  const { error } = await PushTokenService.registerPushToken(userId)
  if (error) LoggerService.warn(CATEGORY, 'Push token refresh skipped', { error })
}

async function registerAtSignIn(userId: string): Promise<void> {
  const { error } = await PushTokenService.registerPushToken(userId)
  if (error) LoggerService.warn('AuthStateManager', 'Push token registration skipped', { error })
  else LoggerService.info('AuthStateManager', 'Push token registered successfully')
}

/**
 * Keeps the device's notifications and push tokens those of whoever is signed in: set up at the sign-in, refreshed
 * on each return to the app, taken away when the learner is gone. Returns the way to stop.
 */
export function keepNotificationsInStep({
  onLearnerHere,
  onLearnerGone,
}: {
  /** At each start, each sign-in and each return to the app, where notifications are allowed. */
  onLearnerHere: (isStillHere: () => boolean) => Promise<void>
  onLearnerGone: () => Promise<void>
}): () => void {
  const store = openStore('notification-navigation')
  const inTurn = createTurns()
  /** Undefined until it is known who is there. */
  let learner: { userId: string | null; hasPermissions: boolean } | undefined

  const handOver = async (userId: string | null) => {
    const owner = store.getString(OWNER_KEY)
    if (!userId || (owner !== undefined && owner !== userId))
      await Promise.all([NotificationService.cancelAll(), onLearnerGone()])
    if (userId) store.set(OWNER_KEY, userId)
    else store.remove(OWNER_KEY)
  }

  const welcome = async (userId: string | null) => {
    const own = { userId, hasPermissions: false }
    learner = own
    await inTurn(() => handOver(userId)).catch((error: unknown) =>
      LoggerService.error(CATEGORY, 'Failed to cancel the notifications of the last learner', error),
    )
    if (!userId || learner !== own || shouldDisableNonDeterministicUi()) return
    const { hasPermissions, permissionStatus } = await NotificationService.initialize()
    own.hasPermissions = hasPermissions
    if (permissionStatus) trackPermissionStatus('app_init', permissionStatus)
    const isStillHere = () => learner === own
    if (!hasPermissions || !isStillHere()) return
    await Promise.all([refreshPushToken(userId), onLearnerHere(isStillHere)])
  }

  const refreshNotifications = async () => {
    const own = learner
    if (!own?.userId || !own.hasPermissions) return
    await refreshPushToken(own.userId)
    const isStillHere = () => learner === own
    if (isStillHere())
      await Promise.all([NotificationService.scheduleDailyReminders(), onLearnerHere(isStillHere)])
  }

  const stops = [
    AuthStateManager.subscribe(({ user, isLoading }) => {
      const userId = user?.id ?? null
      if (!isLoading && userId !== learner?.userId) void welcome(userId)
    }),
    appState.on((state) => {
      if (state !== 'active' || !learner?.userId) return
      LoggerService.info(CATEGORY, 'App became active, refreshing notifications')
      void refreshNotifications()
    }),
    registerSignInHandlers({
      onSignIn: registerAtSignIn,
      onMainApp: refreshNotifications,
      beforeSignOut: PushTokenService.clearPushToken,
    }),
  ]
  return () => {
    for (const stop of stops) stop()
  }
}
