import { LoggerService } from '@/core/loggerService'
import { MMKVStorageService } from '@/core/mmkvStorageService'

const KEY = 'auth-last-non-anonymous-session-v1'

type LastAccount = { userId: string; lastSeenAt: string; hasOnboarded?: boolean }

/** The account that was signed in last on this device and has not signed out. */
export async function readLastAccount(): Promise<LastAccount | null> {
  const text = await MMKVStorageService.getItem(KEY)
  if (!text) return null
  try {
    const stored = JSON.parse(text)
    const isValid = typeof stored?.userId === 'string' && typeof stored.lastSeenAt === 'string'
    return isValid ? stored : null
  } catch {
    LoggerService.warn('AuthStateManager', 'Failed to inspect previous non-anonymous auth snapshot')
    return null
  }
}

/** An account that has onboarded once stays so: the next start needs no connection to know it. */
export async function rememberLastAccount(userId: string, hasOnboarded = false): Promise<void> {
  const before = await readLastAccount()
  const account: LastAccount = {
    userId,
    lastSeenAt: new Date().toISOString(),
    hasOnboarded: hasOnboarded || (before?.userId === userId && before.hasOnboarded),
  }
  await MMKVStorageService.setItem(KEY, JSON.stringify(account))
}

export const forgetLastAccount = (): Promise<void> => MMKVStorageService.removeItem(KEY)
