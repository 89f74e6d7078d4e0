import { MMKVStorageService } from '@/core/mmkvStorageService'
import { text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { asyncStore } from '@/platform/asyncStore'
import { warnAs } from './warn'

const BANNER_SEEN = 'zuvo.chat.fake_incoming_call_seen'
const COACHMARK_SEEN = 'zuvo.chat.phone_call_coachmark_seen'
const JUST_ENDED = 'zuvo.chat.call_just_ended_session_id'

const warnOfCoachmark = warnAs('ChatPhoneCallCoachmark')
const warnOfJustEnded = warnAs('ChatCallJustEnded')

/** A flag that can't be read counts as seen: the invitation would come on every visit otherwise. */
export async function hasSeenPhoneCallCoachmark(): Promise<boolean> {
  if ((await MMKVStorageService.getItem(BANNER_SEEN)) === 'true') return true
  try {
    return (await asyncStore.get(COACHMARK_SEEN)) === 'true'
  } catch (error) {
    warnOfCoachmark('Failed to read flag', error)
    return true
  }
}

export async function markPhoneCallCoachmarkSeen(): Promise<void> {
  await MMKVStorageService.setItem(BANNER_SEEN, 'true')
  await asyncStore
    .set(COACHMARK_SEEN, 'true')
    .catch((error) => warnOfCoachmark('Failed to write flag', error))
}

export const markCallJustEnded = (sessionId: string): Promise<void> =>
  asyncStore.set(JUST_ENDED, sessionId).catch((error) => warnOfJustEnded('Failed to write flag', error))

/** True once, and only for the session whose call it was. */
export async function consumeCallJustEnded(sessionId: string): Promise<boolean> {
  try {
    if ((await asyncStore.get(JUST_ENDED)) !== sessionId) return false
    await asyncStore.remove(JUST_ENDED)
    return true
  } catch (error) {
    warnOfJustEnded('Failed to consume flag', error)
    return false
  }
}

/** The id of the call that ended last. A reload at its report, or a tab that is restored, must not begin it anew. */
export const lastEndedCall = () => storedRecord(text, 'zuvo.chat.last_ended_call_id')
