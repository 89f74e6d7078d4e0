import { absent, boolean, type Infer, row, text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'

const LastAccountSchema = row({ userId: text, lastSeenAt: text, hasOnboarded: absent(boolean) })
type LastAccount = Infer<typeof LastAccountSchema>

const stored = storedRecord(LastAccountSchema, 'auth-last-non-anonymous-session-v1')

/** The account that was signed in last on this device and has not signed out. */
export const readLastAccount = async (): Promise<LastAccount | null> => stored.read()

/** An account that has onboarded once stays so: the next start needs no connection to know it. */
export async function rememberLastAccount(userId: string, hasOnboarded = false): Promise<void> {
  const before = await readLastAccount()
  const account: LastAccount = {
    userId,
    lastSeenAt: new Date().toISOString(),
    hasOnboarded: hasOnboarded || (before?.userId === userId && before.hasOnboarded),
  }
  stored.write(account)
}

export const forgetLastAccount = async (): Promise<void> => stored.remove()
