import { outbox } from '@/core/outbox'
import type { OutboxEntry } from '@/core/outboxQueue'
import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'

const STEP = 'profile_changes'

export type ProfileChanges = Parameters<typeof SupabaseService.updateUserProfile>[0]

type Payload = { learner: string; changes: ProfileChanges }

/** The steps of a learner who turned out to have an account move there; that account keeps its own profile. */
const changesIn = (entries: OutboxEntry<Payload>[]): ProfileChanges =>
  Object.assign(
    {},
    ...entries
      .filter(({ payload, userId }) => payload.learner === userId)
      .map(({ payload }) => payload.changes),
  )

/** These alone: the rest of the profile may have been changed anew meanwhile. */
function showChanges(userId: string | undefined, changes: ProfileChanges) {
  const { userProfile, setUserProfile } = useAppStore.getState()
  if (userProfile && userProfile.id === userId) setUserProfile({ ...userProfile, ...changes })
}

// Loaded at start-up, so that what an earlier run left behind is sent as well.
outbox.register<Payload, void>(STEP, {
  takesAll: true,
  send: async (entries) => {
    const changes = changesIn(entries)
    if (Object.keys(changes).length === 0) return
    await SupabaseService.updateUserProfile(changes)
    showChanges(entries[0]?.userId, changes)
  },
})

/** Nobody waits for it: what a learner has chosen is on the device until the backend has it. */
export function saveProfileChanges(userId: string, changes: ProfileChanges): void {
  if (Object.keys(changes).length === 0) return
  outbox.add<Payload>({
    kind: STEP,
    userId,
    record: userId,
    payload: { learner: userId, changes },
  })
}

/** What the learner has changed and the backend doesn't know yet. */
export const waitingProfileChanges = (userId: string): ProfileChanges =>
  changesIn(outbox.waiting<Payload>(userId, STEP))
