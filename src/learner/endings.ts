import { asStep } from '@/core/asStep'
import { outbox } from '@/core/outbox'
import { readRow } from '@/core/readRows'
import { absent, boolean, type Infer, list, row, text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { SupabaseService } from '@/core/supabaseService'
import { learnerDay, learnerZone } from './learnerClock'

const ENDING_STEP = 'ending'
/** A step of an older app counts where the learner was last. */
const UNKNOWN_ZONE = 'UTC'

/** A word or a sentence, by its key in word media. */
export type TaughtWord = { key: string; isWord: boolean }

/** What was taught by the thing that a learner has finished. */
export type Ending = {
  words?: readonly TaughtWord[]
  /** Of a scene or an episode only the backend may know the words. */
  sceneId?: string | null
  learningItemIds?: readonly string[]
  /** A spoken attempt makes a day active as a lesson does. */
  activityType?: 'lesson' | 'pronunciation'
}

/** `taught` comes once the backend has counted what was finished. */
type EndingListener = (userId: string, taught: TaughtWord[] | null) => void

/** What a learner has finished on this device and no answer of the backend need hold yet. */
export type Finished = {
  /** Day → the time zone in which it was reckoned. */
  days: Map<string, string>
  /** Word → the day on which it was taught. */
  words: Map<string, { isWord: boolean; day: string }>
  /** Something was finished whose words aren't known here. */
  hasUnknownWords: boolean
}

/** `isNew`: the learner hadn't met it before. Until the backend says so, only a word that is known here isn't. */
type LatelyTaught = TaughtWord & { isNew?: boolean }

const CountedSchema = row({ day: text, words: list(row({ key: text, isWord: boolean, isNew: boolean })) })

/** Arrived while the app runs: an answer that was on its way then doesn't hold it. */
const arrived = new Map<string, Pick<Finished, 'days' | 'words'>>()
/** What was finished last on this device. A page that is loaded again still celebrates it. */
const latestOf = (userId: string) =>
  storedRecord<{ id: string; words: LatelyTaught[] }>(
    row({ id: text, words: list(row({ key: text, isWord: boolean, isNew: absent(boolean) })) }),
    `lately-taught:${userId}`,
  )
const listeners = new Set<EndingListener>()

let changes = 0

const tell = (userId: string, taught: TaughtWord[] | null) => {
  changes += 1
  for (const listener of [...listeners]) listener(userId, taught)
}

const arrivedOf = (userId: string) => arrived.get(userId) ?? { days: new Map(), words: new Map() }

// Loaded at start-up, so that what an earlier run left behind is sent as well.
outbox.register<Ending, Infer<typeof CountedSchema>>(ENDING_STEP, {
  send: async ([entry]) => {
    const { words = [], learningItemIds = [], sceneId = null, activityType = 'lesson' } = entry!.payload
    const call = SupabaseService.getClient().rpc('record_ending', {
      p_time_zone: entry!.timeZone ?? UNKNOWN_ZONE,
      p_activity_type: activityType,
      p_taught: [...words.map(({ key }) => key), ...learningItemIds],
      p_scene_id: sceneId,
    })
    const counted = await readRow(CountedSchema, asStep(entry!, call), 'recordEnding')
    if (!counted) throw new Error('The backend did not say what it has counted')
    return counted
  },
  landed([entry], { day, words: taught }) {
    if (!entry) return
    const { days, words } = arrivedOf(entry.userId)
    for (const { key, isWord } of taught) if (!words.has(key)) words.set(key, { isWord, day })
    arrived.set(entry.userId, { days: days.set(day, learnerZone(entry.timeZone ?? UNKNOWN_ZONE)), words })
    const latest = latestOf(entry.userId)
    if (latest.read()?.id === entry.id) latest.write({ id: entry.id, words: taught })
    tell(entry.userId, taught)
  },
  // This device doesn't know what the backend has made of it: the screens ask.
  dropped: ({ userId, id }) => {
    if (latestOf(userId).read()?.id === id) latestOf(userId).remove()
    tell(userId, [])
  },
})

/**
 * The one way in which anything finished counts: the day, and the words for review. Call it at the moment when the
 * last thing is done, also in a replay, and before anything is shown. The step is on the device when this returns.
 */
export function recordEnding(userId: string | null | undefined, ending: Ending = {}): void {
  if (!userId) return
  const before = finishedLately(userId).words
  const { id } = outbox.add<Ending>({ kind: ENDING_STEP, userId, record: 'endings', payload: ending })
  // An attempt is a part of what is being finished.
  if (ending.activityType !== 'pronunciation') {
    const words = ending.words?.map((word) => (before.has(word.key) ? { ...word, isNew: false } : word))
    latestOf(userId).write({ id, words: words ?? [] })
  }
  tell(userId, null)
}

/** To be laid over what the backend has answered; it changes nothing where the answer holds it already. */
export function finishedLately(userId: string): Finished {
  const { days, words } = arrivedOf(userId)
  const finished: Finished = { days: new Map(days), words: new Map(words), hasUnknownWords: false }
  for (const { at, timeZone = UNKNOWN_ZONE, payload } of outbox.waiting<Ending>(userId, ENDING_STEP)) {
    const { words, sceneId, learningItemIds } = payload
    const day = learnerDay(Date.parse(at), timeZone)
    finished.days.set(day, learnerZone(timeZone))
    for (const { key, isWord } of words ?? []) {
      if (!finished.words.has(key)) finished.words.set(key, { isWord, day })
    }
    if (learningItemIds?.length || (sceneId && !words)) finished.hasUnknownWords = true
  }
  return finished
}

/** What the last thing has taught that this learner has finished on this device. */
export const getLatelyTaught = (userId: string): LatelyTaught[] => latestOf(userId).read()?.words ?? []

/** Grows whenever `finishedLately` may have changed. */
export const countEndingChanges = (): number => changes

/** Tells when a learner has finished something, and again, with the words that it taught, when it has arrived. */
export function onEnding(listener: EndingListener): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
