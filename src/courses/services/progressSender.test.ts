/** @jest-environment node */
import { OutboxQueue } from '@/core/outboxQueue'
import type { ContentProgress } from '@/core/records/progress'
import { getProgressStatusRank } from '../model/progressRules'
import { createProgressSender, type ProgressStepPayload } from './progressSender'
import type { ProgressIdentity, ProgressRowStore } from './writeProgress'

/**
 * Learners, two devices whose clocks are wrong and a backend under a random scheduler: requests arrive late, twice,
 * out of order or never, answers get lost, apps die between any two steps, learners sign in and out.
 */
const RUNS = 1500
const ACTIONS = 45
const LEARNERS = ['ana', 'ben']
const CONTENTS = ['l1', 'l2']
const CARDS = 4
const MINUTE = 60_000
const DAY = 86_400_000

const seededRandom = (seed: number) => () => {
  seed = (seed + 0x6d2b79f5) | 0
  let t = Math.imul(seed ^ (seed >>> 15), 1 | seed)
  t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
  return ((t ^ (t >>> 14)) >>> 0) / 4294967296
}

const settle = () => new Promise<void>((resolve) => setImmediate(resolve))

type Request = { arrive: () => void; answer: () => void; lose: () => void; arrived: boolean }

class World {
  clock = Date.parse('2026-01-01T00:00:00Z')
  rows = new Map<string, ContentProgress>()
  requests: Request[] = []
  /** Steps that the backend has counted, by their ids. */
  counted = new Set<string>()
  faults: string[] = []
  private changes = 0

  constructor(readonly random: () => number) {}

  pick<T>(list: T[]): T {
    return list[Math.floor(this.random() * list.length)]!
  }

  request<T>(device: Device, run: () => T): Promise<T> {
    return new Promise((resolve, reject) => {
      let outcome: T
      const request: Request = {
        arrived: false,
        arrive: () => {
          outcome = run()
          request.arrived = true
        },
        answer: () => device.alive && resolve(outcome),
        lose: () => device.alive && reject(new Error('network')),
      }
      this.requests.push(request)
    })
  }

  save(row: ContentProgress, before: ContentProgress | undefined, token: string | null): ContentProgress {
    if (row.userId !== token) throw new Error('refused by row security')
    if (before && getProgressStatusRank(row.status) < getProgressStatusRank(before.status)) {
      this.faults.push(`${row.contentId} fell from ${before.status} to ${row.status}`)
    }
    if (before?.completedAt && before.completedAt !== row.completedAt)
      this.faults.push('first completion moved')
    const saved = { ...row, updatedAt: String(++this.changes) }
    this.rows.set(row.id, saved)
    return saved
  }
}

class Device {
  alive = true
  timers = new Set<() => void>()
  writesLeft = Number.POSITIVE_INFINITY
  outbox: OutboxQueue

  constructor(
    readonly world: World,
    readonly disk: Map<string, string>,
    public signedIn: string | null,
    /** How far its clock is off. */
    readonly offset: number,
  ) {
    const now = () => world.clock + offset
    const write = (change: () => void) => {
      if (this.writesLeft-- <= 0) this.alive = false
      if (!this.alive) throw new Error('the app is gone')
      change()
    }
    this.outbox = new OutboxQueue({
      storage: {
        keys: () => [...disk.keys()],
        getString: (key) => disk.get(key),
        set: (key, value) => write(() => disk.set(key, String(value))),
        remove: (key) => write(() => disk.delete(key)),
      },
      getSignedInUserId: async () => this.signedIn,
      now,
      getTimeZone: () => 'UTC',
      schedule: (task) => {
        this.timers.add(task)
        return () => this.timers.delete(task)
      },
      onLearnerGone: () => {},
      report: () => {},
    })
    this.outbox.register(
      'progress',
      createProgressSender({
        store: this.store(),
        resolveEpisodeConversation: async () => null,
        getTime: now,
      }),
    )
    this.outbox.register('ending', {
      send: ([entry]) => world.request(this, () => void world.counted.add(entry!.id)),
    })
    this.outbox.wake()
  }

  private store(): ProgressRowStore {
    const { world } = this
    const idOf = ({ userId, contentId }: ProgressIdentity) => `${userId} ${contentId}`
    const call = <T>(run: (token: string | null) => T) => {
      const token = this.signedIn
      return world.request(this, () => run(token))
    }
    return {
      find: (identity) =>
        call(() => ({
          rows: [world.rows.get(idOf(identity))].flatMap((row) => row ?? []),
          now: world.clock,
        })),
      insert: (identity, fields) =>
        call((token) => {
          const id = idOf(identity)
          const row = { ...identity, courseItemId: null, ...fields, id, createdAt: '', updatedAt: '' }
          return world.rows.has(id) ? null : world.save(row, undefined, token)
        }),
      update: (read, _identity, fields) =>
        call((token) => {
          const current = world.rows.get(read.id)
          const unchanged = current?.updatedAt === read.updatedAt
          return unchanged ? world.save({ ...current, ...fields }, current, token) : null
        }),
      remove: async () => {},
    }
  }

  fireTimer() {
    const task = this.world.pick([...this.timers])
    this.timers.delete(task)
    task?.()
  }
}

const runWorld = async (seed: number, kills: boolean) => {
  const random = seededRandom(seed)
  const world = new World(random)
  const devices = [0, 1].map(
    () => new Device(world, new Map(), world.pick(LEARNERS), Math.round((random() - 0.5) * 4 * DAY)),
  )
  const taken = new Map<string, { hasCompleted: boolean; rank: number; places: number[]; at: number }>()
  const endings: string[] = []

  const restart = (place: number) => {
    const old = devices[place]!
    old.alive = false
    devices[place] = new Device(world, old.disk, old.signedIn, old.offset)
  }
  const takeStep = (device: Device) => {
    if (!device.signedIn) return
    const contentId = world.pick(CONTENTS)
    const status = random() < 0.3 ? 'completed' : 'in_progress'
    const problemIndex = status === 'completed' ? CARDS : 1 + Math.floor(random() * (CARDS - 1))
    const payload: ProgressStepPayload = {
      contentType: 'card',
      contentId,
      status,
      metadata: { problemIndex, totalProblems: CARDS },
    }
    const entry = device.outbox.add({ kind: 'progress', userId: device.signedIn, record: contentId, payload })
    if (!device.disk.has(entry.id)) return
    const key = `${device.signedIn} ${contentId}`
    const known = taken.get(key) ?? { hasCompleted: false, rank: 0, places: [], at: 0 }
    // Nobody knows the order of places that were reached on two devices at the same moment.
    const places = world.clock - known.at < MINUTE ? known.places : []
    taken.set(key, {
      hasCompleted: known.hasCompleted || status === 'completed',
      rank: Math.max(known.rank, getProgressStatusRank(status)),
      places: [...places, problemIndex],
      at: world.clock,
    })
    if (status !== 'completed') return
    const ending = { kind: 'ending', userId: device.signedIn, record: 'endings', payload: null }
    const { id } = device.outbox.add(ending)
    if (device.disk.has(id)) endings.push(id)
  }
  const moveRequest = (healthy: boolean) => {
    const request = world.pick(world.requests)
    if (!request) return
    const finish = (end: () => void) => {
      world.requests.splice(world.requests.indexOf(request), 1)
      end()
    }
    const lost = !healthy && random() < 0.15
    if (request.arrived) return finish(lost ? request.lose : request.answer)
    if (lost) return finish(request.lose)
    try {
      request.arrive()
    } catch {
      finish(request.lose)
    }
  }

  for (let action = 0; action < ACTIONS; action += 1) {
    // No request outlives the time between two visits.
    if (random() < 0.3) {
      for (const request of world.requests.splice(0)) request.lose()
      world.clock += MINUTE + Math.floor(random() * DAY)
    } else world.clock += 1 + Math.floor(random() * 3)
    const place = Math.floor(random() * 2)
    const device = devices[place]!
    const choice = random()
    if (choice < 0.3) takeStep(device)
    else if (choice < 0.8) moveRequest(false)
    else if (choice < 0.88) device.fireTimer()
    else if (choice < 0.92) {
      device.signedIn = world.pick([...LEARNERS, null])
      device.outbox.wake()
    } else if (kills && choice < 0.96) device.writesLeft = Math.floor(random() * 3)
    else if (kills) restart(place)
    await settle()
    for (const index of [0, 1]) if (!devices[index]!.alive) restart(index)
  }

  // In the end every learner comes back on every device, with a network that works.
  for (const learner of LEARNERS) {
    for (const device of devices) {
      device.writesLeft = Number.POSITIVE_INFINITY
      device.signedIn = learner
      device.outbox.wake()
    }
    for (let round = 0; round < 400; round += 1) {
      await settle()
      if (world.requests.length > 0) moveRequest(true)
      else if (devices.some((device) => device.outbox.waiting(learner).length > 0)) {
        for (const device of devices) device.fireTimer()
      } else break
    }
  }

  const faults = [...world.faults]
  for (const [key, { hasCompleted, rank, places }] of taken) {
    const row = world.rows.get(key)
    const stands = row?.metadata.problemIndex
    if (getProgressStatusRank(row?.status) < rank)
      faults.push(`${key} is ${row?.status}, rank ${rank} was reached`)
    if (hasCompleted && stands !== CARDS) faults.push(`${key} was finished and then un-finished`)
    if (!hasCompleted && !places.includes(stands!))
      faults.push(`${key} stands at ${stands}, not at ${places}`)
  }
  for (const id of endings) if (!world.counted.has(id)) faults.push('something finished never counted')
  for (const key of world.rows.keys())
    if (!taken.has(key)) faults.push(`${key} belongs to nobody who learned it`)
  if (devices.some((device) => device.disk.size > 0)) faults.push('steps were left behind')
  return faults.map((fault) => `run ${seed}: ${fault}`)
}

test.each([
  ['with apps that die', true],
  ['with a bad network only', false],
])(
  'no order of events loses, lowers or misplaces progress (%s)',
  async (_name, kills) => {
    const faults: string[] = []
    for (let seed = 1; seed <= RUNS && faults.length < 5; seed += 1)
      faults.push(...(await runWorld(seed, kills)))
    expect(faults).toEqual([])
  },
  60_000,
)
