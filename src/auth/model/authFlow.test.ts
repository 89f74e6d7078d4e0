import { newOnboardingSession } from '@/learner/newOnboardingSession'
import type { OnboardingContinuation, OnboardingSession } from '@/learner/onboardingTypes'
import {
  type AuthFlow,
  type AuthFlowCommand,
  type AuthFlowEvent,
  initialAuthFlow,
  stepAuthFlow,
} from './authFlow'
import { continuationTarget, shouldResumeSignupContinuation } from './continuationTarget'
import type { Finding, SessionChange } from './placeLearner'

/**
 * The whole road of an account, played without a screen: a device, a backend and a learner who may
 * press, reload, lose the network or sign out at any moment. Every state that can be reached is
 * visited once.
 */

const emptySession = newOnboardingSession()
const episode: OnboardingContinuation = {
  type: 'auth_route',
  params: { screen: 'DramaEpisode', params: { dramaId: 'd', episodeId: 'e' } },
}
const lesson: OnboardingContinuation = {
  type: 'auth_route',
  params: { screen: 'Course', params: { screen: 'LessonContent', params: { lessonId: 'l' } } },
}
const overview: OnboardingContinuation = {
  type: 'auth_route',
  params: { screen: 'Course', params: { screen: 'CourseOverview' } },
}
const courseItem: OnboardingContinuation = {
  type: 'course_item',
  params: { courseId: 'c', courseItemId: 'i' },
}
const library: OnboardingContinuation = { type: 'auth_route', params: { screen: 'Library' } }

type Account = 'none' | 'anonymous' | 'google' | 'other'
type World = {
  account: Account
  session: OnboardingSession
  /** Accounts whose profile says that onboarding is completed. */
  onboarded: Partial<Record<Account, true>>
  /** The learner has been through the first content and has linked an account. */
  hasSignedUp: boolean
  isOnline: boolean
  isContentRunning: boolean
  path: string
  history: string[]
  flow: AuthFlow
}

const identityOf = ({ account }: World) => {
  if (account === 'none') return { kind: 'signedOut' } as const
  return { kind: account === 'anonymous' ? 'anonymous' : 'identified', userId: account } as const
}

function send(world: World, event: AuthFlowEvent): World {
  const { state: flow, commands } = stepAuthFlow(world.flow, event)
  return commands.reduce(carryOut, { ...world, flow })
}

function visit(world: World, path: string, push = false): World {
  const history = push ? [...world.history, world.path].slice(-1) : world.history
  let next: World = { ...world, path, history }
  const opensGate = path === '/signup-gate' && world.account === 'anonymous'
  if (opensGate) next = send(next, { type: 'gate', isOpen: true })
  next = send(next, { type: 'path', pathname: path })
  const leavesGate = next.path !== '/signup-gate' && next.flow.isGateOpen
  return leavesGate ? send(next, { type: 'gate', isOpen: false }) : next
}

const changeSession = (world: World, change: SessionChange): World => {
  switch (change.type) {
    case 'delete':
      return { ...world, session: emptySession }
    case 'restart':
      return { ...world, session: { ...emptySession, preCourseStep: 2 } }
    case 'update':
      return { ...world, session: { ...world.session, ...change.patch } }
    case 'finish':
      return world.isOnline ? finishOnboarding(world) : world
  }
}

const finishOnboarding = (world: World): World => ({
  ...world,
  onboarded: { ...world.onboarded, [world.account]: true },
  session: emptySession,
})

function carryOut(world: World, command: AuthFlowCommand): World {
  switch (command.type) {
    case 'gather': {
      const profile = world.onboarded[world.account] ? 'onboarded' : 'notOnboarded'
      return send(world, {
        type: 'gathered',
        run: command.run,
        session: world.session,
        profile: world.isOnline ? profile : 'unknown',
        isContentRunning: world.isContentRunning,
      })
    }
    case 'search': {
      const found: Finding = command.search === 'unfinishedContent' ? 'nothing' : lesson
      const finding = world.isOnline ? found : 'failed'
      return send(world, { type: 'found', run: command.run, search: command.search, finding })
    }
    case 'changeSession':
      return changeSession(world, command.change)
    case 'go': {
      const { to } = command
      if (to.screen === 'landing') return visit(world, '/login')
      if (to.screen === 'onboarding') return visit(world, '/onboarding')
      if (to.screen === 'gate') return visit(world, '/signup-gate', true)
      if (to.screen === 'main') return visit(world, '/home')
      return openContent(world, to.target)
    }
    default:
      return world
  }
}

function openContent(world: World, target: ReturnType<typeof continuationTarget>, push = false): World {
  if (target.screen === 'DramaEpisode') return visit(world, '/story/drama/d/episode/e', push)
  if (target.screen === 'Library') return visit(world, '/library', push)
  const root = visit(world, '/story', push)
  const nested = target.screen === 'Course' ? target.params?.screen : undefined
  // The story tab forwards unless something has been put over it.
  return root.path === '/story' && nested && nested !== 'CourseOverview'
    ? visit(root, `/story/${nested}`)
    : root
}

/** A start of the app, after a kill (at "/") or a reload in the browser (where it stood). */
function start(world: World, path = '/'): World {
  const fresh: World = { ...world, path, history: [], isContentRunning: false, flow: initialAuthFlow(path) }
  const gate = path === '/signup-gate' && world.account === 'anonymous'
  const shown = gate ? send(fresh, { type: 'gate', isOpen: true }) : fresh
  return send(shown, { type: 'identity', identity: identityOf(shown) })
}

const signIn = (world: World, account: Account): World => {
  const next = { ...world, account }
  return send(next, { type: 'identity', identity: identityOf(next) })
}

/** The gate's last steps: complete onboarding, forget the session, go on. */
function finishGate(world: World, resumes: boolean): World {
  if (!world.isOnline) return world
  const { session } = world
  const pending = session.pendingContinuation
  const done = finishOnboarding(world)
  return pending && shouldResumeSignupContinuation(session, resumes)
    ? openContent(done, continuationTarget(pending))
    : visit(done, session.completeOnboardingAfterLogin ? '/home' : '/library')
}

const isContent = (path: string) => path.startsWith('/story/')

type Act = [name: string, run: (world: World) => World]

/** Everything the learner or the world can do on the screen that is shown. */
function actsOn(world: World): { waysOn: Act[]; others: Act[] } {
  const { path, account, session } = world
  const waysOn: Act[] = []
  if (path === '/login') {
    const session = {
      ...world.session,
      phase: 'pre_course' as const,
      preCourseStep: 2,
      completeOnboardingAfterLogin: false,
    }
    waysOn.push(['start a story', (w) => visit({ ...w, session }, '/onboarding', true)])
    if (account === 'none') {
      waysOn.push(['sign in to an account in use', (w) => signIn(w, 'other')])
      waysOn.push(['sign in with a new account', (w) => signIn(w, 'google')])
    }
  }
  if (path === '/onboarding') {
    const step = Math.max(2, session.preCourseStep)
    if (step < 11) {
      waysOn.push(['answer', (w) => ({ ...w, session: { ...w.session, preCourseStep: 11 } })])
    } else {
      for (const [content, flagged] of [
        [episode, false],
        [lesson, true],
      ] as const) {
        waysOn.push([
          `start ${flagged ? 'lesson' : 'episode'}`,
          (w) => {
            const known = w.account === 'none' ? signIn(w, 'anonymous') : w
            const session: OnboardingSession = {
              ...known.session,
              phase: 'pre_course',
              preCourseStep: 13,
              pendingContinuation: content,
              completeOnboardingAfterLogin: flagged || known.session.completeOnboardingAfterLogin,
            }
            return openContent(
              { ...known, session, isContentRunning: true },
              continuationTarget(content),
              true,
            )
          },
        ])
      }
    }
  }
  if (isContent(path)) {
    const exits: [string, Partial<OnboardingSession>][] = [
      [
        'episode ends',
        {
          preCourseStep: 1,
          completeOnboardingAfterLogin: true,
          pendingContinuation: null,
          backgroundContinuation: null,
        },
      ],
      ['lesson ends', { pendingContinuation: null, backgroundContinuation: library }],
      ['scene ends', { pendingContinuation: courseItem, backgroundContinuation: lesson }],
    ]
    const isFirstRoad = account === 'anonymous' || !world.onboarded[account]
    if (isFirstRoad) {
      for (const [name, patch] of exits) {
        waysOn.push([
          name,
          (w) =>
            visit(
              { ...w, session: { ...w.session, phase: 'awaiting_signup', ...patch } },
              '/signup-gate',
              true,
            ),
        ])
      }
    } else waysOn.push(['back to home', (w) => visit(w, '/home')])
  }
  if (path === '/signup-gate' && world.flow.isGateOpen) {
    waysOn.push([
      'link',
      (w) => finishGate(signIn(signUp(w), w.account === 'anonymous' ? 'google' : w.account), true),
    ])
    waysOn.push([
      'link, then nothing more works',
      (w) => signIn(signUp(w), w.account === 'anonymous' ? 'google' : w.account),
    ])
    waysOn.push(['identity of another account', (w) => finishGate(signIn(signUp(w), 'other'), false)])
  }
  if (/^\/(home|library|story)$/.test(path))
    waysOn.push(['learn', (w) => visit(w, '/story/LessonContent', true)])

  const others: Act[] = [
    ['kill', (w) => start(w)],
    ['reload', (w) => start(w, w.path)],
    [
      'network changes',
      (w) => {
        const next = { ...w, isOnline: !w.isOnline }
        return next.isOnline ? send(next, { type: 'profileArrived' }) : next
      },
    ],
    ['time passes', (w) => send({ ...w, isContentRunning: false }, { type: 'settled' })],
    ['gate by link', (w) => visit(w, '/signup-gate', true)],
  ]
  if (world.history.length > 0) {
    others.push(['back', (w) => visit({ ...w, history: w.history.slice(0, -1) }, w.history.at(-1) ?? '/')])
  }
  if (account !== 'none') {
    others.push(['sign out', (w) => signIn({ ...w, session: emptySession, hasSignedUp: false }, 'none')])
  }
  return { waysOn, others }
}

const signUp = (world: World): World => ({
  ...world,
  hasSignedUp: world.hasSignedUp || world.session.phase === 'awaiting_signup',
})

const keyOf = ({ flow: { run, gathered, ...flow }, ...world }: World) =>
  JSON.stringify({ ...world, flow, profile: gathered?.profile })

test('no sequence of presses, kills, reloads and failures leaves a learner stuck', () => {
  const sessions: Partial<OnboardingSession>[] = [
    {},
    { preCourseStep: 13, pendingContinuation: overview },
    { preCourseStep: 13, pendingContinuation: courseItem },
    { preCourseStep: 13, pendingContinuation: { type: 'lesson_content', params: { lessonId: 'l' } } },
    { phase: 'awaiting_signup' },
    { phase: 'awaiting_signup', recommendedCourseId: 'c', recommendedCourseItemId: 'i' },
  ]
  const queue: { world: World; trace: string[] }[] = []
  for (const account of ['none', 'anonymous', 'google', 'other'] as const) {
    for (const session of sessions) {
      for (const isOnline of [true, false]) {
        const world: World = {
          account,
          session: { ...emptySession, ...session },
          onboarded: { other: true },
          hasSignedUp: false,
          isOnline,
          isContentRunning: false,
          path: '/',
          history: [],
          flow: initialAuthFlow('/'),
        }
        queue.push({ world: start(world), trace: [`${account} ${JSON.stringify(session)} ${isOnline}`] })
      }
    }
  }
  const seen = new Set<string>()
  for (const { world, trace } of queue) {
    const key = keyOf(world)
    if (seen.has(key)) continue
    seen.add(key)

    const settled = send(world, { type: 'settled' })
    const { waysOn } = actsOn(settled)
    const complaint =
      (settled.path === '/' && 'stands on the launch picture') ||
      (waysOn.length === 0 && `has no way on from ${settled.path}`) ||
      (settled.hasSignedUp &&
        settled.isOnline &&
        settled.path === '/onboarding' &&
        'goes through onboarding again') ||
      (settled.account === 'other' && settled.path === '/login' && 'is signed in but on the landing')
    if (complaint)
      throw new Error(`The learner ${complaint}:\n  ${trace.join('\n  ')}\n${JSON.stringify(settled.flow)}`)

    const { waysOn: here, others } = actsOn(world)
    for (const [name, run] of [...here, ...others]) {
      const next = run(world)
      if (!seen.has(keyOf(next))) queue.push({ world: next, trace: [...trace, name] })
    }
  }
  expect(seen.size).toBeGreaterThan(1000)
})

test('an address that forwards by itself is no way past the first content', () => {
  const session = { ...emptySession, preCourseStep: 13, pendingContinuation: lesson }
  const events: AuthFlowEvent[] = [
    { type: 'identity', identity: { kind: 'anonymous', userId: 'a' } },
    { type: 'gathered', run: 1, session, profile: 'unknown', isContentRunning: false },
    { type: 'path', pathname: '/library/tabs/voca' },
  ]
  let flow = initialAuthFlow('/library')
  const moves = events.map((event) => {
    const step = stepAuthFlow(flow, event)
    flow = step.state
    return step.commands.some((command) => command.type === 'go' && command.to.screen === 'content')
  })
  expect(moves).toEqual([false, true, true])
  expect(stepAuthFlow(flow, { type: 'path', pathname: '/story/lesson-content' }).state.hasArrived).toBe(true)
})

test('the signup gate waits until what is to lie beneath it has opened', () => {
  const session = { ...emptySession, phase: 'awaiting_signup' as const, backgroundContinuation: library }
  const events: AuthFlowEvent[] = [
    { type: 'identity', identity: { kind: 'anonymous', userId: 'a' } },
    { type: 'gathered', run: 1, session, profile: 'unknown', isContentRunning: false },
    { type: 'path', pathname: '/library' },
    { type: 'path', pathname: '/library/tabs/voca' },
  ]
  let flow = initialAuthFlow('/')
  const moves = events.map((event) => {
    const step = stepAuthFlow(flow, event)
    flow = step.state
    return step.commands.flatMap((command) => (command.type === 'go' ? command.to.screen : []))
  })
  expect(moves).toEqual([[], ['content'], [], ['gate']])
})

test.each([
  [
    'a link waits for the sign-in, with its details',
    '/chat',
    '?sessionId=s',
    ['landing', '/chat?sessionId=s'],
  ],
  ['without one, home opens', '/', '', ['landing', 'main']],
])('%s', (_name, pathname, query, expected) => {
  const events: AuthFlowEvent[] = [
    { type: 'identity', identity: { kind: 'signedOut' } },
    { type: 'path', pathname: '/login' },
    { type: 'identity', identity: { kind: 'identified', userId: 'a' } },
    { type: 'gathered', run: 2, session: emptySession, profile: 'onboarded', isContentRunning: false },
  ]
  let flow = initialAuthFlow(pathname, false, query)
  const moves = events.flatMap((event) => {
    const step = stepAuthFlow(flow, event)
    flow = step.state
    return step.commands.flatMap((command) =>
      command.type === 'go' ? ('path' in command.to && command.to.path) || command.to.screen : [],
    )
  })
  expect(moves).toEqual(expected)
})
