import { AuthErrorHandler } from '@/core/authErrorHandler'
import type { KeyValueStore } from '@/platform/keyValueStore/types'

/** One step that a learner has taken, kept on the device until the backend has it. */
export type OutboxEntry<P = unknown> = {
  id: string
  /** Rises with every entry; entries of one record are sent in this order. */
  order: number
  kind: string
  userId: string
  /** Names the backend record that the step changes: one write at a time for each. */
  record: string
  /** The moment of the step by this device's clock, as ISO text. The backend is told its age. */
  at: string
  /** Of the device at that moment. Missing in steps of an older app. */
  timeZone?: string
  payload: P
}

export type OutboxSender<P, R> = {
  /**
   * Hands a step to the backend, or with `takesAll` every waiting step of its record, oldest first. Throws the
   * backend's error as it is: the outbox knows what it means for the step.
   */
  send: (entries: OutboxEntry<P>[]) => Promise<R>
  takesAll?: boolean
  /**
   * Follows up on steps that the backend has taken. What this stores before its first wait is on the device
   * before the steps leave it, so the follow-up survives the end of the app.
   */
  landed?: (entries: OutboxEntry<P>[], result: R) => Promise<void> | void
  /** A step waits no longer and brings no answer: the backend refuses it, or another tab has sent it. */
  dropped?: (entry: OutboxEntry<P>) => void
}

type OutboxDependencies = {
  storage: Pick<KeyValueStore, 'keys' | 'getString' | 'set' | 'remove'>
  /** Null while nobody is signed in. */
  getSignedInUserId: () => Promise<string | null>
  now: () => number
  getTimeZone: () => string
  /** Runs the task later; returns what cancels it. */
  schedule: (task: () => void, delayMs: number) => () => void
  /** The account doesn't exist any more. Its steps are forgotten by then. */
  onLearnerGone: (error: unknown) => void
  report: (message: string, details: Record<string, unknown>, error?: unknown) => void
}

type Lane = {
  running: boolean
  /** The backend has refused some of its steps: each is sent by itself until they are gone. */
  isDivided: boolean
  /** Something changed while the lane was at work: look again before resting. */
  woken: boolean
  failures: number
  cancelRetry: (() => void) | null
}
type Waiter = (result: unknown) => void
type Reader = { matches: (entry: OutboxEntry) => boolean; seen: Map<string, OutboxEntry> }

const SEND_LIMIT_MS = 30_000
/** The screen that the step leads to is drawn first. */
const START_DELAY_MS = 50
/** For this long a step is left to the tab that made it, which may be waiting for the answer. */
const OWN_TAB_MS = 3_000
const FIRST_RETRY_MS = 1_000
const LONGEST_RETRY_MS = 300_000

const laneOf = (entry: Pick<OutboxEntry, 'kind' | 'userId' | 'record'>) =>
  JSON.stringify([entry.userId, entry.kind, entry.record])

const byOrder = (a: OutboxEntry, b: OutboxEntry) => a.order - b.order || (a.id < b.id ? -1 : 1)

const parseEntry = (text: string | undefined): OutboxEntry | null => {
  try {
    const entry = JSON.parse(text ?? 'null')
    const whole =
      entry &&
      ['id', 'kind', 'userId', 'record', 'at'].every((field) => typeof entry[field] === 'string') &&
      typeof entry.order === 'number'
    return whole ? entry : null
  } catch {
    return null
  }
}

/**
 * What a failed write means for its step, whoever sent it. A step that is there already has arrived. Wrong data, and
 * what a procedure refuses itself, stay wrong however often they are sent. Everything else passes: a lost connection,
 * a time-out, a restart, too many connections.
 */
function judgeFailure(error: unknown): 'isThere' | 'isRefused' | 'learnerIsGone' | 'passes' {
  if (AuthErrorHandler.isUserNotFoundError(error)) return 'learnerIsGone'
  const code = String((error as { code?: unknown } | null)?.code)
  if (code === '23505') return 'isThere'
  return /^2[23]...$|^P0001$/.test(code) ? 'isRefused' : 'passes'
}

/** The same write would be refused again, for whichever account. */
export const isRefusedForGood = (error: unknown): boolean => judgeFailure(error) === 'isRefused'

/**
 * An ordered, stored queue in front of the backend. Every entry has a storage key of its own, so that neither
 * the end of the app nor a second tab can damage another entry.
 */
export class OutboxQueue {
  private readonly entries = new Map<string, OutboxEntry>()
  private readonly senders = new Map<string, OutboxSender<unknown, unknown>>()
  private readonly lanes = new Map<string, Lane>()
  private readonly waiters = new Map<string, Waiter[]>()
  private readonly readers = new Set<Reader>()
  /** Steps that the device refused to store (no room); they live as long as the app runs. */
  private readonly unstored = new Set<string>()
  /** Where learners went on: what follows from a step that was under way belongs there too. */
  private readonly moved = new Map<string, string>()
  private lastOrder = 0
  private isAwake = false

  constructor(private readonly dependencies: OutboxDependencies) {
    this.takeStored(Number.POSITIVE_INFINITY)
  }

  private takeStored(madeBefore: number): OutboxEntry[] {
    const { storage } = this.dependencies
    const found = storage
      .keys()
      .flatMap((key) => (this.entries.has(key) ? [] : (parseEntry(storage.getString(key)) ?? [])))
      .filter((entry) => entry.order < madeBefore)
    for (const entry of found) {
      this.entries.set(entry.id, entry)
      this.lastOrder = Math.max(this.lastOrder, entry.order)
    }
    return found
  }

  /** Sends what another tab has stored and not sent: it may have been closed. */
  adoptLeftBehind(): void {
    for (const entry of this.takeStored(this.dependencies.now() - OWN_TAB_MS)) this.start(laneOf(entry))
  }

  /** Steps left over from an earlier run are sent after the first `wake`, when the features are in place. */
  register<P, R>(kind: string, sender: OutboxSender<P, R>): void {
    this.senders.set(kind, sender as OutboxSender<unknown, unknown>)
    if (!this.isAwake) return
    for (const entry of this.entries.values()) if (entry.kind === kind) this.start(laneOf(entry))
  }

  /** The step is on the device when this returns. */
  add<P>(step: { kind: string; userId: string; record: string; payload: P; at?: string }): OutboxEntry<P> {
    const now = this.dependencies.now()
    this.lastOrder = Math.max(this.lastOrder + 1, now)
    const entry: OutboxEntry<P> = {
      ...step,
      userId: this.moved.get(step.userId) ?? step.userId,
      id: `${this.lastOrder.toString(36)}-${Math.random().toString(36).slice(2, 10)}`,
      order: this.lastOrder,
      at: step.at ?? new Date(now).toISOString(),
      timeZone: this.dependencies.getTimeZone(),
    }
    this.keep(entry)
    for (const reader of this.readers) if (reader.matches(entry)) reader.seen.set(entry.id, entry)
    this.dependencies.schedule(() => this.start(laneOf(entry)), START_DELAY_MS)
    return entry
  }

  waiting<P>(userId: string, kind?: string): OutboxEntry<P>[] {
    return [...this.entries.values()]
      .filter((entry) => entry.userId === userId && (!kind || entry.kind === kind))
      .sort(byOrder) as OutboxEntry<P>[]
  }

  /**
   * Runs a backend read and names every step that was waiting at any time during it: the answer may or may not
   * hold a step that landed meanwhile.
   */
  async readAlongside<P, T>(
    userId: string,
    kind: string | undefined,
    read: () => Promise<T>,
  ): Promise<{ result: T; steps: OutboxEntry<P>[] }> {
    const reader: Reader = {
      matches: (entry) => entry.userId === userId && (!kind || entry.kind === kind),
      seen: new Map(this.waiting(userId, kind).map((entry) => [entry.id, entry])),
    }
    this.readers.add(reader)
    try {
      const result = await read()
      return { result, steps: [...reader.seen.values()].sort(byOrder) as OutboxEntry<P>[] }
    } finally {
      this.readers.delete(reader)
    }
  }

  /** What the backend answered to the step, or null when it has not arrived within the limit. */
  whenLanded<R>(entry: OutboxEntry, limitMs: number): Promise<R | null> {
    if (!this.entries.has(entry.id)) return Promise.resolve(null)
    return new Promise((resolve) => {
      const cancel = this.dependencies.schedule(() => resolve(null), limitMs)
      const waiter: Waiter = (result) => {
        cancel()
        resolve(result as R)
      }
      this.waiters.set(entry.id, [...(this.waiters.get(entry.id) ?? []), waiter])
    })
  }

  /** Tries everything of this learner now; true when nothing is left. */
  async flush(userId: string, limitMs: number): Promise<boolean> {
    this.wake()
    const landed = this.waiting(userId).map((entry) => this.whenLanded(entry, limitMs))
    await Promise.all(landed)
    return this.waiting(userId).length === 0
  }

  /** The network, the app or a session is back: no reason to wait any longer. */
  wake(): void {
    this.isAwake = true
    this.takeStored(this.dependencies.now() - OWN_TAB_MS)
    for (const name of new Set([...this.entries.values()].sort(byOrder).map(laneOf))) {
      this.lane(name).failures = 0
      this.start(name)
    }
  }

  /**
   * Hands all that waits to the account in which the same learner goes on, and again what was seen waiting earlier:
   * it may have arrived in the account that is left behind.
   */
  move(fromUserId: string, toUserId: string, seenEarlier: OutboxEntry[] = []): void {
    const steps = new Map([...seenEarlier, ...this.waiting(fromUserId)].map((entry) => [entry.id, entry]))
    for (const entry of steps.values()) this.keep({ ...entry, userId: toUserId })
    this.moved.set(fromUserId, toUserId)
    this.wake()
  }

  /** Forgets the steps of one record, or of a whole account that no longer exists. */
  discard(userId: string, kind?: string, record?: string): void {
    this.giveUp(this.waiting(userId, kind).filter((entry) => !record || entry.record === record))
  }

  private lane(name: string): Lane {
    const known = this.lanes.get(name)
    if (known) return known
    const lane: Lane = { running: false, isDivided: false, woken: false, failures: 0, cancelRetry: null }
    this.lanes.set(name, lane)
    return lane
  }

  private keep(entry: OutboxEntry): void {
    this.entries.set(entry.id, entry)
    try {
      this.dependencies.storage.set(entry.id, JSON.stringify(entry))
    } catch (error) {
      this.unstored.add(entry.id)
      this.dependencies.report('A step could not be stored on the device', { kind: entry.kind }, error)
    }
  }

  private remove(entries: OutboxEntry[]): void {
    for (const entry of entries) {
      // A step that moved to another account while it was under way still has to arrive there.
      if (this.entries.get(entry.id) !== entry) continue
      this.dependencies.storage.remove(entry.id)
      this.entries.delete(entry.id)
    }
  }

  /** They will never arrive: nobody waits for them any longer. */
  private giveUp(entries: OutboxEntry[]): void {
    this.remove(entries)
    for (const entry of entries) this.drop(entry)
  }

  /** Another tab of the same browser may have found the same steps at its start and sent them. */
  private forgetSentElsewhere(): void {
    for (const entry of [...this.entries.values()]) {
      if (this.unstored.has(entry.id) || this.dependencies.storage.getString(entry.id)) continue
      this.entries.delete(entry.id)
      this.drop(entry)
    }
  }

  private drop(entry: OutboxEntry): void {
    this.answerWaiters(entry.id, null)
    this.senders.get(entry.kind)?.dropped?.(entry)
  }

  private answerWaiters(id: string, result: unknown): void {
    for (const waiter of this.waiters.get(id) ?? []) waiter(result)
    this.waiters.delete(id)
  }

  private start(name: string): void {
    const lane = this.lane(name)
    lane.cancelRetry?.()
    lane.cancelRetry = null
    if (lane.running) lane.woken = true
    else void this.run(name, lane)
  }

  private async run(name: string, lane: Lane): Promise<void> {
    lane.running = true
    while (true) {
      lane.woken = false
      const outcome = await this.sendWaiting(name, lane)
      if (outcome === 'sent' || lane.woken) continue
      lane.running = false
      if (outcome === 'failed') this.retryLater(name, lane)
      return
    }
  }

  private async sendWaiting(name: string, lane: Lane): Promise<'sent' | 'resting' | 'failed'> {
    this.forgetSentElsewhere()
    const waiting = [...this.entries.values()].filter((entry) => laneOf(entry) === name).sort(byOrder)
    const first = waiting[0]
    if (!first) lane.isDivided = false
    const sender = first && this.senders.get(first.kind)
    if (!sender) return 'resting'
    const entries = sender.takesAll && !lane.isDivided ? waiting : [first]
    try {
      const signedIn = await this.withinLimit(this.dependencies.getSignedInUserId())
      // Another account's turn comes with its sign-in; a session that can't be read may be back soon.
      if (signedIn !== first.userId) return signedIn === null ? 'failed' : 'resting'
      const result = await this.withinLimit(sender.send(entries))
      const followUp = this.followUp(sender, entries, result)
      this.remove(entries)
      lane.failures = 0
      await followUp
      for (const { id } of entries) this.answerWaiters(id, result)
      return 'sent'
    } catch (error) {
      return this.takeFailure(error, entries, lane)
    }
  }

  private takeFailure(error: unknown, entries: OutboxEntry[], lane: Lane): 'sent' | 'resting' | 'failed' {
    const { kind, userId } = entries[0]!
    const verdict = judgeFailure(error)
    if (verdict === 'passes') {
      if (lane.failures === 0)
        this.dependencies.report('The backend has not taken a step yet', { kind }, error)
      return 'failed'
    }
    if (verdict === 'learnerIsGone') {
      this.discard(userId)
      this.dependencies.onLearnerGone(error)
      return 'resting'
    }
    // One wrong step must not cost the others.
    if (entries.length > 1) {
      lane.isDivided = true
      return 'sent'
    }
    if (verdict === 'isRefused') this.dependencies.report('The backend refuses a step', { kind }, error)
    this.giveUp(entries)
    return 'sent'
  }

  private async followUp(sender: OutboxSender<unknown, unknown>, entries: OutboxEntry[], result: unknown) {
    try {
      await sender.landed?.(entries, result)
    } catch (error) {
      this.dependencies.report('A follow-up of a stored step failed', { kind: entries[0]?.kind }, error)
    }
  }

  private retryLater(name: string, lane: Lane): void {
    const delay = Math.min(FIRST_RETRY_MS * 2 ** lane.failures, LONGEST_RETRY_MS)
    lane.failures += 1
    lane.cancelRetry = this.dependencies.schedule(() => {
      lane.cancelRetry = null
      this.start(name)
    }, delay)
  }

  private withinLimit<T>(work: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      const cancel = this.dependencies.schedule(
        () => reject(new Error('The backend did not answer in time')),
        SEND_LIMIT_MS,
      )
      work.then(resolve, reject).finally(cancel)
    })
  }
}
